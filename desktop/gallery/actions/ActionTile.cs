using Velvet.Actions;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>A card on which a piece shows an action again and again, over the line of its way. A click begins it anew.</summary>
internal sealed class ActionTile : Component
{
    private const float Pause = 0.6f;

    /// <summary>How large a piece is that moves, as a share of the height that it has for it.</summary>
    private const float PieceSize = 0.7f;

    /// <summary>The same of a piece that stays in the middle, where only a value of it changes.</summary>
    private const float ChangingPieceSize = 0.91f;

    private readonly LineRenderer line = new() { InWorld = false, Width = 0.07f, Color = Color.Hex("FF8FB1"), SortingOrder = 1 };
    private SceneObject? piece;

    public required ActionShow Show { get; init; }

    public static SceneObject New(ActionShow show, Vector2 size)
    {
        var tile = new ActionTile { Show = show };
        var face = new Image { Sprite = Resources.Picture("kit/card"), PixelsPerUnit = 2 };
        return new(show.Name)
        {
            new SceneObject("Card", new RectTransform { Size = size * 96, LocalScale = new(0.01f, 0.01f, 1) })
            {
                new Canvas { Place = CanvasPlace.InWorld },
                new CanvasTouches(),
                face,
                new Button { Looks = { new TintLook { Target = face, Pressed = Color.Hex("FFD3E2") } }, Clicked = { tile.Restart } },
                new TouchFeel(),
                new Caption("Name", TextLook.Words with { Size = 27 }, new RectTransform().Fill(20, 12, 20, 12), show.Name, show.NameAt),
            },
            new SceneObject("Stage", new Transform { LocalPosition = new(0, show.NameAt == Alignment.LowerCenter ? 0.18f : 0) }) { tile.line, tile },
        };
    }

    public void Restart()
    {
        if (piece != null) World.Destroy(piece);
        piece = NewPiece();
        var action = Show.Make(piece);
        Trace(action);
        if (action is JxFiniteTimeAction once and not JxRepeatForever) piece.RunActions(once, new JxDelayTime(Pause), new JxCallFunc(Restart));
        else piece.RunAction(action);
    }

    public void Stop() => piece.StopAllActions();

    protected override void OnFirstFrame() => Restart();

    private SceneObject NewPiece()
    {
        var item = Show.Body?.Invoke() ?? Stage.NewPicture(Show.Picture, Show.Room.Y * (Show.Value is null ? PieceSize : ChangingPieceSize));
        Owner.Add(item);
        if (Show.Value is null) item.Transform.LocalPosition = -Show.Room / 2;
        return item;
    }

    /// <summary>Runs the action on another piece, all at once, and draws what it does.</summary>
    private void Trace(JxAction action)
    {
        var probe = NewPiece();
        var run = action.StartAction(probe)!;
        var steps = (int)((Show.Watched > 0 ? Show.Watched : ((JxFiniteTimeAction)action).Duration) / Clock.Delta);
        line.Points.Clear();
        for (var i = 0; i <= steps; i++)
        {
            run.Step(Clock.Delta);
            line.Points.Add(Show.Value is null ? probe.Transform.LocalPosition : new((float)i / steps, Show.Value(probe)));
        }
        if (Show.Value is not null) FitIntoRoom(line.Points);
        World.DestroyNow(probe);
    }

    private void FitIntoRoom(List<Vector3> points)
    {
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var point in points) (low, high) = (MathF.Min(low, point.Y), MathF.Max(high, point.Y));
        for (var i = 0; i < points.Count; i++)
            points[i] = new((points[i].X - 0.5f) * Show.Room.X, ((points[i].Y - low) / (high - low) - 0.5f) * Show.Room.Y);
    }
}
