/*
 * Holds the list from which Workshop builds its cards. An entry either opens something by its own
 * action, such as StarResult.Open, or goes through Page, which wraps a build method in a
 * WorkshopPage.Opener under the scene name "workshop " and the tool's name. That action registers
 * nothing until the card is touched. The tool's name also serves Workshop as the key for the
 * number of faults on its card, so names must differ from one another.
 */
using Velvet.Desktop.Gallery;
using Velvet.Developer;
using Velvet.GridCore;

namespace Velvet.Desktop.Developer;

/// <summary>All tools of the workshop: a new one is a line here.</summary>
internal static class WorkshopTools
{
    /// <summary>
    /// Each read makes the array and its tools anew, so values such as EditorManager.m_Stage are
    /// taken when the menu is built, and a return to the menu shows the present stage. Do not
    /// compare tools from two reads by reference. The order of entries counts within a group alone:
    /// "Map tools" comes after "Robot" here, yet its card stands beside "Editor", as both belong to
    /// Make. Page titles serve twice, on the card and on the window. An entry's group decides its
    /// heading and colour, and its About may be left out.
    /// </summary>
    public static WorkshopTool[] All =>
    [
        new(WorkshopGroup.Make, "Editor", "workshop/icon-editor", "workshop.card.editor", LevelEditor.Open) { About = ("workshop.stage", EditorManager.m_Stage) },
        new(WorkshopGroup.Play, "Replay", "workshop/icon-replay", "workshop.card.replay", static () => DeveloperTools.Watch(Workshop.Open))
        {
            About = "workshop.card.replay.about",
        },
        new(WorkshopGroup.Play, "Robot", "workshop/icon-robot", "workshop.card.robot", static () => LevelRobot.Instance!.SwitchVisibleState())
        {
            About = "workshop.card.robot.about",
        },
        Page(WorkshopGroup.Make, "Map tools", "icons/map", "workshop.card.map", "workshop.card.map.about", MapToolsPage.Build),
        Page(WorkshopGroup.Play, "Any level", "icons/rocket", "workshop.card.any", ("workshop.card.any.about", Match3GameMainTest.LevelCount), AnyLevelTool.Build),
        new(WorkshopGroup.Play, "Stage map", "stage-map/stage-button-0", "workshop.isle.1", StageMapTool.Open) { About = "workshop.card.stages.about" },
        new(WorkshopGroup.Play, "Car port", "older/truck-1", "workshop.trucks.title", StageMapTool.OpenCarPort) { About = "workshop.card.trucks.about" },
        Page(WorkshopGroup.Play, "Piggy bank", "icons/piggy", "piggy.title", "workshop.card.piggy.about", PiggyTool.Build),
        new(WorkshopGroup.Play, "Star result", "reward/star", "older.card.result", StarResult.Open) { About = "older.card.result.about" },
        new(WorkshopGroup.Play, "Gold box", "older/gold-box-closed", "older.card.box", static () => OlderBoard.OpenBox(OlderPopupsTool.LaterLevel))
        {
            About = "older.card.box.about",
        },
        Page(WorkshopGroup.Play, "Older popups", "icons/flag", "older.card.popups", "older.card.popups.about", OlderPopupsTool.Build),
        Page(WorkshopGroup.Try, "Skeletons", "icons/dress", "workshop.card.skeletons", "workshop.card.skeletons.about", SkeletonsTool.Build),
        Page(WorkshopGroup.Try, "Story", "icons/film", "workshop.card.story", "workshop.card.story.about", StoryTool.Build),
        Page(WorkshopGroup.Try, "Bubbles", "icons/speech", "workshop.card.bubbles", ("workshop.card.bubbles.about", TestSpeechBubble.UsualCount), BubblesTool.Build),
        Page(WorkshopGroup.Try, "Paths", "icons/shining-star", "workshop.card.paths", "workshop.card.paths.about", PathsTool.Build),
        new(WorkshopGroup.Try, "Ways", "workshop/way-down", "workshop.editor.name.way", StageMapTool.ShowWays) { About = "workshop.card.ways.about" },
        Page(WorkshopGroup.Check, "Data", "icons/magnifier", "workshop.card.data", "workshop.card.data.about", DataTool.Build),
        Page(WorkshopGroup.Check, "Texts", "icons/globe", "workshop.card.texts", "workshop.card.texts.about", TextsTool.Build),
        Page(WorkshopGroup.Check, "Files", "icons/book", "workshop.card.files", "workshop.card.files.about", FilesTool.Build),
    ];

    /// <summary>A tool on a page of its own.</summary>
    private static WorkshopTool Page(
        WorkshopGroup group, string name, [Names<Sprite>] string icon, TextKey title, TextKey about, Func<GalleryStage, SceneObject> build) =>
        new(group, name, icon, title, WorkshopPage.Opener("workshop " + name, title, build)) { About = about };
}
