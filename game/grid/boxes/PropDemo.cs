/*
 * Builds a board of three by three cells and plays a strike on it in an endless loop. New lays out
 * floors, pieces and tool. Show picks the cells to be struck and switches the owner on or off, and
 * OnEnabled starts Play. The loop reads the struck field anew on each pass, so a later Show
 * changes it without a restart.
 */
using System.Collections;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>Nine pieces on which a prop shows what it does, again and again.</summary>
public sealed class PropDemo : Component
{
    private const float Cell = 80;
    private const float Pause = 0.6f, StrikeTime = 0.3f, BurstTime = 0.16f, Lag = 0.05f, Absence = 0.35f, ReturnTime = 0.25f;

    /// <summary>From the upper left cell on.</summary>
    [Names<Sprite>]
    private static readonly string[] Pieces =
    [
        "goals/jelly-green", "goals/jelly-yellow", "goals/jelly-pink",
        "goals/jelly-yellow", "goals/waffle-3", "goals/jelly-blue",
        "goals/jelly-red", "goals/jelly-green", "goals/jelly-yellow",
    ];

    /// <summary>
    /// Keys are boxed enums, equal only when type and value both match, so the two ColorBomb
    /// entries stay apart. Cells vanish in the order given here; 1, 3 and 8 are the yellow jellies
    /// of Pieces.
    /// </summary>
    private static readonly Dictionary<object, int[]> Struck = new()
    {
        [PropsType.Spoon] = [4],
        [PropsType.Cross] = [4, 1, 3, 5, 7],
        [PropsType.ColorBomb] = [1, 3, 8],
        [StartPropType.Stripe] = [4, 3, 5],
        [StartPropType.Square] = [4, 1, 3, 5, 7, 0, 2, 6, 8],
        [StartPropType.ColorBomb] = [1, 3, 8],
    };

    private int[] struck = [];

    public required List<Icon> Cells { get; init; }
    public required Icon Tool { get; init; }

    public static PropDemo New(RectTransform place)
    {
        // Cell 5 is column 2 of row 1 and lies at (80, 0) from the middle; cell 0 lies at (-80,
        // 80).
        var cells = Enumerable.Range(0, Pieces.Length)
            .Select(static i => new Icon("Piece", Pieces[i], At((i % 3 - 1) * Cell, (1 - i / 3) * Cell, Cell, Cell))).ToList();
        var tool = new Icon("Tool", "grid/prop-spoon", At(Cell * 0.5f, Cell * 0.5f, Cell * 1.5f, Cell * 1.5f));
        var demo = new PropDemo { Cells = cells, Tool = tool };
        var board = new SceneObject("Demo", place) { new Image { Sprite = Resources.Picture("kit/board"), TakesTouches = false }, demo };
        for (var i = 0; i < cells.Count; i++)
            board.Add(new Icon("Floor", i % 2 == 0 ? "grid/floor-a" : "grid/floor-b", At((i % 3 - 1) * Cell, (1 - i / 3) * Cell, Cell, Cell)));
        foreach (var piece in cells) board.Add(piece);
        board.Add(tool);
        return demo;
    }

    /// <summary>Shows a <see cref="PropsType"/> or <see cref="StartPropType"/>; nothing for moves.</summary>
    public void Show(object prop, Sprite? picture)
    {
        struck = Struck.GetValueOrDefault(prop, []);
        Owner.Active = struck.Length > 0;
        Tool.Image.Sprite = picture;
    }

    protected override void OnEnabled() => StartRoutine(Play());

    private IEnumerator Play()
    {
        while (true)
        {
            Tool.Rect.LocalScale = Vector3.Zero;
            yield return Wait.Seconds(Pause);
            yield return Tween.Scale(Tool.Rect, 1, StrikeTime).Ease(Ease.OutBack);
            yield return Tween.RotateLocal(Tool.Rect, 24, StrikeTime / 2).Ease(Ease.InQuad);
            for (var i = 0; i < struck.Length; i++) Tween.Scale(Cells[struck[i]].Rect, 0, BurstTime).Ease(Ease.InBack).Delay(i * Lag);
            yield return Tween.RotateLocal(Tool.Rect, 0, StrikeTime / 2);
            yield return Tween.Scale(Tool.Rect, 0, BurstTime);
            // With nine cells the last starts to shrink after 0.4 seconds and is gone after 0.56.
            // The tool takes 0.15 + 0.16 + 0.35 = 0.66 until the pieces return, so no shrinking is
            // still under way then.
            yield return Wait.Seconds(Absence);
            foreach (var cell in struck) Tween.Scale(Cells[cell].Rect, 1, ReturnTime).Ease(Ease.OutBack);
        }
    }
}
