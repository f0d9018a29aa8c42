using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>The goals of a level side by side on a pale tray. They hop in one after another.</summary>
public sealed class GoalRow : Part
{
    private const float Step = 250;
    private const float FullHeight = 272;

    private readonly SceneObject cells = new("Cells", new RectTransform().Fill());

    public GoalRow(string name, RectTransform place) : base(name, place)
    {
        Add(new Image { Sprite = Resources.Picture("kit/tray-pale"), TakesTouches = false });
        Add(cells);
    }

    /// <summary>A lower row has smaller goals.</summary>
    public float Height
    {
        set
        {
            Rect.Height = value;
            cells.Transform.LocalScale = new(value / FullHeight, value / FullHeight, 1);
        }
    }

    /// <summary>What is asked for, or how much of it has been collected when a level is under way.</summary>
    public void Show(IReadOnlyList<LevelGoal> goals, bool isUnderWay = false)
    {
        foreach (var child in cells.Transform.Children.ToList()) World.Destroy(child.Owner);
        var step = float.Min(Step, (Rect.Width - 20) / int.Max(1, goals.Count));
        foreach (var (i, goal) in goals.Index())
        {
            var cell = new CollectBlockView("Goal", At((i - (goals.Count - 1) / 2f) * step, 0, 210, FullHeight));
            if (isUnderWay) cell.SetData(int.Max(0, goal.All - goal.Left), goal.All, Resources.Picture(goal.Picture));
            else cell.SetData(goal.Left, Resources.Picture(goal.Picture));
            cells.Add(cell);
            PopupAnimationUtility.AnimateScale(cell.Rect, Ease.OutBack, 0, 1, 0.25f, 0.15f + 0.1f * i);
        }
    }
}
