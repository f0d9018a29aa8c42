using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>Sets up the editor for a mouse on a screen that lies on its long side.</summary>
public static class EditorScreen
{
    /// <summary>Leads out of the editor.</summary>
    public static Action Leave { get; set; } = static () => { };

    public static void Build()
    {
        SceneSetup.AddCamera(new() { Background = Lilac });
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50 });
        screen.Add(new SceneObject("Editor", new RectTransform().Fill())
        {
            new LyingScreen(),
            new EditorManager(),
            new EditorKeys(),
            // Softer than the pieces that lie on it.
            new SceneObject("Light", new RectTransform().Fill(-300, -400, -300, -400))
            {
                new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.White.WithA(0.3f) },
            },
            EditorBoard.Build(),
            ColumnHeads.Build(),
            EditorHead.Build(),
            BrushCard.Build(),
            PaletteCard.Build(),
            ToolColumn.Build(),
            LayerColumn.Build(),
            SpawnCard.Build(),
            BeltCard.Build(),
            BalanceCard.Build(),
            EditorFoot.Build(),
            // The kinds of goals open over the cards below.
            GoalsCard.Build(),
            FaultBubble.Build(),
        });
    }

    /// <summary>Lays the screen down for as long as the editor is open.</summary>
    private sealed class LyingScreen : Component
    {
        protected override void OnCreate() => Screen.LiesDown = true;
        protected override void OnDestroyed() => Screen.LiesDown = false;
    }
}
