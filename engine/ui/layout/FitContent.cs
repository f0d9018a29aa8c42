namespace VelvetEngine;

/// <summary>Gives its rectangle the preferred size of its content: the width first, then the height that follows from it.</summary>
public sealed class FitContent : LayoutRule
{
    public bool Width { get; set; } = true;
    public bool Height { get; set; } = true;

    internal override void Apply(bool across)
    {
        if (!(across ? Width : Height)) return;
        var size = LayoutGroup.Preferred(Rect);
        if (across) Rect.Width = size.X;
        else Rect.Height = size.Y;
    }
}
