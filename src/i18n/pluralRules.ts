// The phone's script engine has no plural rules of its own: without these, French would count like English.
import 'intl-pluralrules';
