using System;

namespace VelvetEngine;

/// <summary>Marks a text field, or one with several texts, that names content: "tools check" tells what is missing.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class NamesAttribute : Attribute
{
    /// <summary>Looks for the content; a line in the log tells when it is missing.</summary>
    public abstract void Find(string path);
}

/// <summary>The text is the path of an asset of this type.</summary>
public sealed class NamesAttribute<T> : NamesAttribute where T : class
{
    public override void Find(string path) => Resources.Load<T>(path);
}
