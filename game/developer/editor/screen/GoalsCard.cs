/*
 * Shows the goals of the stage and one number with a stepper: the count of the chosen goal or,
 * with none chosen, the moves. Build makes the fixed parts and a hidden list of kinds. Show throws
 * away the goal buttons and makes them anew from missionInfo whenever the manager's version
 * changes. The buttons change nothing here but the visibility of the list; goals and counts go
 * through EditorManager, and the next Show picks them up.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>The goals, which the board counts where it can, and the moves. A touch on a goal lets the buttons change its count.</summary>
internal sealed class GoalsCard : EditorPart
{
    private const int KindsInRow = 7;
    private const float Step = 92, KindSize = 50;

    /// <summary>Steles are a goal by themselves.</summary>
    private static readonly MissionKind[] Kinds =
    [
        .. Enum.GetValues<MissionKind>()
            .Where(static kind => kind != MissionKind.Stele && (GoalItem.GetMissionSpriteName(kind).Length > 0 || kind == MissionKind.Score)),
    ];

    private readonly SceneObject goals = new("Goals", From(16, 46, 368, 100));
    private readonly Caption number = new("Number", new(IsTitle: true, 36, Palette.Berry), From(264, 152, 76, 52));
    private readonly Caption what = new("What", new(IsTitle: false, 20, Palette.Plum), From(20, 152, 190, 52), align: Alignment.MiddleLeft);
    /// <summary>
    /// Adding KindsInRow - 1 rounds the rows up: 10 kinds make 2 rows and a height of 120. The
    /// width of 384 holds 7 keys with their gaps, so it has to change with KindsInRow or KindSize.
    /// </summary>
    private readonly SceneObject kinds = NewPlate("Kinds", DarkPlum, From(8, 150, 384, (Kinds.Length + KindsInRow - 1) / KindsInRow * (KindSize + 3) + 14));

    public static SceneObject Build()
    {
        var card = new GoalsCard();
        var place = NewCard("Goals", 1504, 92, 400, 218);
        place.Add(card);
        place.Add(NewText("Title", "workshop.editor.goals", 21, From(20, 10, 140, 34), Palette.Plum, Alignment.MiddleLeft));
        place.Add(NewText("Counted", "workshop.editor.goals.counted", 16, From(170, 10, 212, 34), Palette.Dusk, Alignment.MiddleRight));
        place.Add(card.goals);
        place.Add(card.what);
        place.Add(card.number);
        place.Add(NewStepper("Less", "minus", 216, -1));
        place.Add(NewStepper("More", "plus", 342, 1));
        foreach (var (i, kind) in Kinds.Index())
        {
            // Column from the remainder, row from the quotient: kind 9 stands in column 2 of row
            // 1, at (114, 61).
            var kindPlace = From(8 + i % KindsInRow * (KindSize + 3), 8 + i / KindsInRow * (KindSize + 3), KindSize, KindSize);
            var button = new FlatButton($"{kind}", kindPlace, KeyLook.Tile, 2)
            {
                Icon = GoalItem.PictureOf(kind),
            };
            // Closes the list itself, as Show does not touch its visibility.
            button.Clicked.Add(() =>
            {
                card.kinds.Active = false;
                Manager.SwitchGoal(kind);
            });
            card.kinds.Add(button);
        }
        card.kinds.Active = false;
        // Added last, so that the open list lies over the number and the steppers, which share its
        // place.
        place.Add(card.kinds);
        return place;
    }

    protected override void Show()
    {
        // Loops over a copy, as destroying a child can change the list that is being read.
        foreach (var child in goals.Transform.Children.ToArray()) World.Destroy(child.Owner);
        var all = Manager.CSD.missionInfo;
        foreach (var (i, goal) in all.Index())
        {
            var button = new FlatButton($"Goal {i + 1}", From(i * Step, 0, Step - 6, 98), goal == Manager.ChosenGoal ? KeyLook.Held : KeyLook.Flat)
            {
                Inside =
                {
                    new Icon("Picture", GoalItem.PictureOf(goal), From(14, 4, 58, 58)),
                    new Caption("Count", new(IsTitle: true, 24, Palette.Plum), From(4, 62, 78, 34), $"{goal.count}"),
                },
            };
            // Holds the goal object of this build. That stays right as long as a change to
            // missionInfo also moves Version, which makes the buttons anew.
            button.Clicked.Add(() => Manager.ChooseGoal(goal));
            goals.Add(button);
        }
        // One extra button at most: it adds while there is room and nothing is chosen, and removes
        // while a goal is chosen, even when the list is full. The x given here counts for adding
        // alone; two goals give 184.
        if (all.Count < MissionManager.MostGoals || Manager.ChosenGoal is not null) goals.Add(NewAdd(Math.Min(all.Count, MissionManager.MostGoals - 1) * Step));
        what.Key = Manager.ChosenGoal is null ? "workshop.editor.moves" : "workshop.editor.goals";
        number.Label.Text = $"{Manager.ChosenGoal?.count ?? Manager.Moves}";
    }

    /// <summary>Opens all kinds of goals; beside a chosen goal it takes that one away.</summary>
    private FlatButton NewAdd(float x)
    {
        var chosen = Manager.ChosenGoal;
        // The cross sits on the upper right corner of the chosen goal: for the second one at x
        // 144, while the goal ends at 178. The chosen goal has to be in missionInfo, or IndexOf
        // gives -1.
        var place = chosen is null ? From(x, 0, Step - 6, 98) : From(Manager.CSD.missionInfo.IndexOf(chosen) * Step + Step - 40, -8, 38, 38);
        var button = new FlatButton(chosen is null ? "Add" : "Remove", place, chosen is null ? Bare : Red)
        {
            Icon = chosen is null ? "workshop/mark-plus" : "workshop/mark-cross",
        };
        if (chosen is null)
        {
            button.IconColor = Palette.Mauve;
            button.PutIconAbove();
            button.Add(new Icon("Edge", "workshop/dashes", new RectTransform().Fill()) { Image = { Color = Color.Hex("C9A9CF") } });
            button.Add(NewText("Word", "workshop.editor.goals.add", 18, From(4, 58, 78, 30), Palette.Mauve));
        }
        // Uses the choice as it was when the button was made, so its action matches the sign it
        // shows.
        button.Clicked.Add(() =>
        {
            if (chosen is null) kinds.Active = !kinds.Active;
            else Manager.SwitchGoal(chosen.kind);
        });
        return button;
    }

    private static FlatButton NewStepper(string name, [Names<Sprite>("workshop/mark-")] string mark, float x, int step)
    {
        var button = new FlatButton(name, From(x, 157, 42, 42), KeyLook.Flat) { Icon = "workshop/mark-" + mark, IconColor = Palette.Plum };
        // Control is read at the click: with it the minus button passes -10, without it -1.
        button.Clicked.Add(() => Manager.Count(Manager.isControl ? 10 * step : step));
        return button;
    }
}
