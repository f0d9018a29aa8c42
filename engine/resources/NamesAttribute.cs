namespace VelvetEngine;

/// <summary>
/// Marks a text that names content: a parameter, a field, a property, or one that holds several. "tools check" reads in the compiled code
/// which names are given to it, and looks into templates, constants and static tables; it tells what is missing.
/// </summary>
[AttributeUsage(AttributeTargets.Parameter | AttributeTargets.Field | AttributeTargets.Property)]
public abstract class NamesAttribute : Attribute
{
    /// <summary>The content of that name; a line in the log tells when it is missing.</summary>
    public abstract object? Find(string name);
}

/// <summary>The text names an asset of this type, whose path is the folder, the text and the end put together.</summary>
public sealed class NamesAttribute<T>(string folder = "", string end = "") : NamesAttribute where T : class
{
    public override object? Find(string name) => Resources.Load<T>(folder + name + end);
}

/// <summary>The text is the path of an asset of the type that the method is called for.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class NamesResultAttribute : Attribute;
