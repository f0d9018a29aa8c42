/*
 * Lays out a fixed number of goal views in a row centred on a tray, and later fills them with what
 * is left of each goal.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>The tray for a number of goals: few stand farther apart than many.</summary>
public sealed class MissionMenu : Part
{
    public const float Width = 800, Height = 272;

    private const float CellWidth = 210, Farthest = 250, Rim = 10;

    public MissionMenu(int goals) : base($"Tray of {goals}", At(0, 0, Width, Height))
    {
        Add(new Image { Sprite = Resources.Picture("kit/tray-pale"), TakesTouches = false });
        // Three goals would have 780 / 3 = 260 each and are held to 250; four get 195.
        var step = float.Min(Farthest, (Width - 2 * Rim) / goals);
        for (var i = 0; i < goals; i++)
        {
            var icon = new CollectBlockView("Goal", At((i - (goals - 1) / 2f) * step, 0, CellWidth, Height));
            miconlist.Add(icon);
            Add(icon);
        }
    }

    public List<CollectBlockView> miconlist { get; } = [];

    public void Show(IReadOnlyList<LevelGoal> goals)
    {
        // Stops at the shorter list, so surplus goals are not shown.
        foreach (var (icon, goal) in miconlist.Zip(goals)) icon.SetData(goal.Left, Resources.Picture(goal.Picture));
    }
}
