/*
 * Keeps one hidden card that is filled anew for whichever stage is opened. Open stores the stage
 * and sets title and goals before the play button hands that stage to StageMap.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>Shows what a stage wants before it is played.</summary>
public sealed class StageStart : Part
{
    private readonly PopupWindow window = new("Card", At(0, 0, 960, 700));
    private readonly GoalRow goals = new("Goals", At(0, 24, 872, 272));
    private int stage;

    public StageStart() : base("Start", new RectTransform().Fill())
    {
        Item.Active = false;
        var play = new PushButton("Play", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, -66, 620, 192)) { Key = "button.play" };
        // The field is read at the click, so this one handler plays whatever stage Open stored
        // last.
        play.Clicked.Add(() => StageMap.Play(stage));
        // The close button lies over the ribbon, which has to be there first.
        window.TitleKey = ("workshop.stage", 1);
        window.CloseButton.Clicked.Add(Close);
        window.Add(new Caption("Collect", TextLook.Heading, At(0, 204, 800, 60)) { Key = "level.collect" });
        window.Add(goals);
        window.Add(play);
        Add(new Veil());
        Add(window);
    }

    public void Open(int stage)
    {
        this.stage = stage;
        // Stages count from 0 and titles from 1, so stage 6 is shown as 7.
        window.TitleKey = ("workshop.stage", stage + 1);
        Item.Active = true;
        goals.Show(LevelOrder.PreviewGoals(StageMap.LevelOf(stage)));
    }

    public void Close() => Item.Active = false;
}
