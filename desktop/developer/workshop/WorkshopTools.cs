using Velvet.GridCore;

namespace Velvet.Desktop.Developer;

/// <summary>All tools of the workshop: a new one is a line here.</summary>
internal static class WorkshopTools
{
    public static readonly WorkshopTool[] All =
    [
        new(WorkshopGroup.Make, "Editor", "icons/pencil", "workshop.card.editor", LevelEditor.Open) { About = ("workshop.stage", 1) },
        new(WorkshopGroup.Play, "Replay", "workshop/icon-replay", "workshop.card.replay", DeveloperTools.Watch) { About = "workshop.card.replay.about" },
        new(WorkshopGroup.Play, "Robot", "workshop/icon-robot", "workshop.card.robot", static () => LevelRobot.Instance!.SwitchVisibleState())
        {
            About = "workshop.card.robot.about",
        },
    ];
}
