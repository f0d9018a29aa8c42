namespace Velvet.Ui;

/// <summary>The part of a design that a screen shows, in pixels of the design, and which side of the canvas follows it: 0 the width, 1 the height.</summary>
public readonly record struct ScreenFit(Vector2 Visible, float Match)
{
    private const float WidestAspect = 16 / 9f;

    /// <summary>Shows the whole width on screens at least as wide as the design, up to 16:9, else the whole height.</summary>
    public static ScreenFit Of(Vector2 design, Vector2 screen)
    {
        if (screen.X > screen.Y) design = new(design.Y, design.X);
        var aspect = screen.X / screen.Y;
        if (screen.X / design.X < screen.Y / design.Y) return new(new(design.Y * aspect, design.Y), 1);
        return new(new(design.X, aspect > WidestAspect ? design.X * 9 / 16 : design.X / aspect), 0);
    }
}
