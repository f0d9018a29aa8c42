/*
 * Shows two tools side by side: one that projects a tilted square onto a tilted floor and writes
 * its measures, and one that steps through speech bubble texts. Build creates the labels, hands
 * them to the tools, and lays the same labels out on a card, so the tools' results appear there
 * directly. Project runs once in the first frame through Beginning, and again with each press of
 * its button.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Two aids for whoever builds the map: how a square looks on a slanted floor, and everything that speech bubbles can say.</summary>
[GalleryPage(PageGroup.Content, "Map tools", "icons/map")]
internal static class MapToolsPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        LangConfig.Current.Init();
        var square = new SceneObject("Square", new Transform { LocalRotation = Quaternion.Euler(-62, 0, 30) });
        var floor = new SceneObject("Floor", new Transform { LocalRotation = Quaternion.Euler(35, 40, 0) });
        // Four angles, four lengths, one total and one bubble text: the tools write into these
        // labels, and the card below displays them.
        var (angles, lengths, whole, bubble) = (NewLabels(), NewLabels(), NewLabel(), NewLabel());
        var tool = new EditorTransformImage
        {
            PrimitiveTransform = square.Transform,
            TargetTransform = floor.Transform,
            pointInfoArr = angles,
            LengthInfoArr = lengths,
            WholeAngle = whole,
        };
        var speech = new TestSpeechBubble { text = bubble };
        stage.Things.Add(square);
        stage.Things.Add(floor);
        var page = new SceneObject("Map tools", new RectTransform().Fill())
        {
            tool,
            speech,
            new PushButton("Project", ButtonLook.Small(Tint.Green), Pinned(Alignment.UpperCenter, -250, -230, 440, 104))
            {
                Text = "Project",
                Clicked = { () => Project(tool, stage) },
            },
            new PushButton("Next text", ButtonLook.Small(Tint.Purple), Pinned(Alignment.UpperCenter, 250, -230, 440, 104))
            {
                Text = "Next text",
                Clicked = { speech.TestBubbles },
            },
        };
        List<Label> labels = [whole, bubble, .. angles, .. lengths];
        var card = new Panel("Numbers", "kit/card", Pinned(Alignment.LowerCenter, 0, 220, 1000, 420));
        // Even labels stand left and odd ones right, with a new row every 66 units. Label 5 is in
        // row 5 / 2 = 2, at x 240 and y -46 - 132 = -178. The ten labels make five rows, which fit
        // the card's height of 420.
        foreach (var (i, label) in labels.Index())
            card.Add(new SceneObject($"Line {i}", Pinned(Alignment.UpperCenter, i % 2 == 0 ? -240 : 240, -46 - i / 2 * 66, 460, 60)) { label });
        page.Add(card);
        page.Add(new Beginning { Act = () => Project(tool, stage) });
        return page;
    }

    /// <summary>Both figures stand between the buttons and the numbers.</summary>
    private static void Project(EditorTransformImage tool, GalleryStage stage)
    {
        tool.test();
        // Without a result there is nothing to place, and the page stays as it is.
        if (tool.resultGo is not { } result) return;
        stage.Things.Add(result);
        (result.Transform.LocalScale, result.Transform.LocalPosition) = (new(0.24f, 0.24f, 0.24f), new(0, 1));
    }

    /// <summary>
    /// Each place needs a label of its own, as a label can stand on just one line of the card.
    /// </summary>
    private static Label[] NewLabels() => [NewLabel(), NewLabel(), NewLabel(), NewLabel()];

    /// <summary>The tool gives each corner a pure colour, of which some are lost on cream.</summary>
    private static Label NewLabel()
    {
        // The size is changed on a copy of the look, so other users of WhiteWords keep theirs.
        var label = (TextLook.WhiteWords with { Size = 40 }).NewLabel();
        (label.OutlineColor, label.OutlineWidth) = (Palette.Plum, 4);
        return label;
    }

    /// <summary>Acts in the first step, because there is no camera before it.</summary>
    private sealed class Beginning : Component
    {
        public required Action Act { get; init; }

        protected override void OnFirstFrame() => Act();
    }
}
