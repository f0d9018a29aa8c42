namespace Velvet.Extras;

/// <summary>Enlarges a background rectangle so that it covers the canvas, with a hundredth to spare.</summary>
public sealed class BackgroundFitCamera : Component
{
    /// <summary>The canvas to cover.</summary>
    public Canvas canvasScaler = null!;

    public void Execute()
    {
        var (rect, canvas) = ((RectTransform)Transform, UIUtility.GetCanvasSize(canvasScaler));
        rect.Size *= MathF.Max(canvas.X / rect.Width, canvas.Y / rect.Height) + 0.01f;
    }

    protected override void OnFirstFrame() => Execute();
}
