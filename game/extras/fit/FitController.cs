namespace Velvet.Extras;

/// <summary>Fits its canvas to the width of the screen, or to the height where the sides of the screen stand to each other as listed.</summary>
public sealed class FitController : Component
{
    private const float Width = 0;
    private const float Height = 1;

    public List<Vector2> m_ListPPI_Ratio { get; } = [];

    protected override void OnCreate() => Get<Canvas>()!.Match = m_ListPPI_Ratio.Exists(static ratio => ratio.X / ratio.Y == Screen.Aspect) ? Height : Width;
}
