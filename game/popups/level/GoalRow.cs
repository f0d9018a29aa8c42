using System.Collections.Generic;
using System.Linq;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>The goals of a level side by side. They hop in one after another.</summary>
public sealed class GoalRow : Part
{
    private const float Step = 214;

    public GoalRow(string name, RectTransform place) : base(name, place) { }

    /// <summary>With what was asked for beside what is left, when a level is under way.</summary>
    public void Show(IReadOnlyList<LevelGoal> goals, bool isUnderWay = false)
    {
        foreach (var child in Rect.Children.ToList()) World.Destroy(child.Owner);
        foreach (var (i, goal) in goals.Index())
        {
            var cell = new SceneObject("Goal", At((i - (goals.Count - 1) / 2f) * Step, 0, 200, 250))
            {
                new Icon("Picture", goal.Picture, Pinned(Alignment.UpperCenter, 0, 0, 176, 176)),
                goal.Left > 0
                    ? new Caption("Count", TextLook.Number with { Size = isUnderWay ? 62 : 76 }, Pinned(Alignment.LowerCenter, 0, 0, 220, 80), isUnderWay ? $"{goal.Left}/{goal.All}" : $"{goal.Left}")
                    : new Icon("Done", "kit/mark-on", Pinned(Alignment.LowerCenter, 0, 4, 72, 72)),
            };
            Add(cell);
            PopupAnimationUtility.AnimateScale(cell.Transform, Ease.OutBack, 0, 1, 0.25f, 0.15f + 0.1f * i);
        }
    }
}
