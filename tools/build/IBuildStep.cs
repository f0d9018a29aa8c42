namespace Velvet.Tools.Build;

/// <summary>One kind of content: says which products it has, what they are made of, and how.</summary>
public interface IBuildStep
{
    /// <summary>Declares its products; they are made later, side by side, if they are out of date.</summary>
    void Build(BuildContext context);
}
