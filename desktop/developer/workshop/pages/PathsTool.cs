/*
 * Shows two trials of flying things in the scene behind one row of tabs. The marks are sprites in
 * stage.Things, placed in scene units, while the tabs and the hint belong to the window.
 * BesizePathTest and TrailTest do the moving; this code hands them the transforms they work on.
 */
using Velvet.Desktop.Gallery;
using Velvet.Developer;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Ways that things fly: the bends of rewards with the points that make them, and trails that follow the pointer.</summary>
internal static class PathsTool
{
    public static SceneObject Build(GalleryStage stage)
    {
        var (rewards, trails) = (NewRewards(), NewTrails());
        stage.Things.Add(rewards);
        stage.Things.Add(trails);
        // Agrees with the first tab, which shows the rewards.
        trails.Active = false;
        var tabs = new TabRow("Tabs", Pinned(Alignment.UpperCenter, 0, -30, 800, 110), "workshop.paths.rewards", "workshop.paths.trails");
        // Tab 0 gives (true, false) and tab 1 gives (false, true), so one set is active at a time.
        tabs.Changed.Add(tab => (rewards.Active, trails.Active) = (tab == 0, tab == 1));
        return new("Paths", new RectTransform().Fill())
        {
            new Panel("Sky", "kit/tile-lilac", new RectTransform().Fill(10, 130, 10, 170)),
            tabs,
            new Caption("Hint", TextLook.Words, Pinned(Alignment.LowerCenter, 0, 60, 860, 60)) { Key = "workshop.paths.hint" },
        };
    }

    private static SceneObject NewRewards()
    {
        // The gem starts on the flag at (-3, -4), and the target stands at (3, 3). Both bending
        // points begin at (0, 0), one upon the other, so the second is hidden until one is moved.
        var (start, end, first, second) = (NewMark("icons/flag", -3, -4), NewMark("icons/target", 3, 3), NewMark("kit/disc", 0, 0, 0.3f), NewMark("kit/disc", 0, 0, 0.3f));
        var reward = NewMark("icons/gem", -3, -4);
        return new("Rewards")
        {
            start,
            end,
            first,
            second,
            reward,
            new BesizePathTest
            {
                startTF = start.Transform,
                endTF = end.Transform,
                middleTF = first.Transform,
                middleTF2 = second.Transform,
                targetTF = reward.Transform,
                twoController = true,
            },
        };
    }

    private static SceneObject NewTrails()
    {
        var flyer = NewMark("pieces/butterfly", 0, 0);
        // The end has the same pink with an alpha of 00, so the trail fades out without changing
        // its hue. Its order of 1 keeps it behind the marks, which have 2.
        flyer.Add(new TrailRenderer { StartWidth = 0.5f, Time = 0.9f, StartColor = Color.Hex("FF8FB6"), EndColor = Color.Hex("FF8FB600"), SortingOrder = 1 });
        var bend = NewMark("kit/disc", 0, 0, 0.3f);
        return new("Trails") { flyer, bend, new TrailTest { trail = flyer.Transform, controllerPoint = bend.Transform } };
    }

    private static SceneObject NewMark([Names<Sprite>] string picture, float x, float y, float height = 1.1f) => new(picture, new Transform { LocalPosition = new(x, y, 0) })
    {
        new SpriteRenderer { Sprite = Resources.Picture(picture), Height = height, SortingOrder = 2 },
    };
}
