namespace Velvet.Extras;

/// <summary>Whole numbers by names, for records that need a type with a name of its own.</summary>
public sealed class DictionaryOfStringAndInt : Dictionary<string, int>;
