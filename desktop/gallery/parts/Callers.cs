namespace Velvet.Desktop.Gallery;

/// <summary>Slim buttons at the lower edge of a whole scene, below the game's own: each calls something that would come by itself one day.</summary>
internal static class Callers
{
    private const float Width = 1064, Gap = 4, Height = 42;

    public static void Show(IReadOnlyList<(string Name, Action Act)> acts, int inRow)
    {
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, SortingOrder = 30000 });
        var step = Width / inRow;
        foreach (var (i, (name, act)) in acts.Index())
        {
            var place = RectTransform.Pinned(Alignment.LowerCenter, (i % inRow - (inRow - 1) / 2f) * step, Gap / 2 + i / inRow * (Height + Gap / 2), step - Gap, Height);
            screen.Add(new PushButton(name, ButtonLook.Small(Tint.Purple), place) { Text = name, Clicked = { act } });
        }
    }
}
