/*
 * Builds a gallery page that stacks five samples of widgets with a state in one column. Build puts
 * a pool manager into the scene and then calls one private builder for each sample, which returns
 * a finished branch of the scene tree. The class keeps no changing state of its own: that lives in
 * the components and in the variables that the button handlers capture. A component that a handler
 * needs is therefore made first as a local, then both placed in the tree and captured.
 */
using Velvet.Assets;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Small parts with a state: tabs in a drawing of their own, a button that can be busy, pictures that fade.</summary>
[GalleryPage(PageGroup.Popups, "Widgets", "icons/toolbox")]
internal static class WidgetsPage
{
    /// <summary>
    /// Each name gives one tab and one content, and the first is the one shown at the start. Three
    /// tabs of 240 with two gaps of 20 take 760 of the 800 that the row has, so a fourth would not
    /// fit.
    /// </summary>
    private static readonly string[] Things = ["icons/dress", "icons/heart", "icons/crown"];

    public static SceneObject Build(GalleryStage stage)
    {
        // Made before the widgets, and not a part of the tree that is returned.
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        return new("Widgets", new RectTransform().Fill(bottom: 200, top: 220))
        {
            new Column { Spacing = 24 },
            Tabs(),
            Busy(stage),
            Heads(),
            Fades(),
            Windows(),
        };
    }

    private static Panel Tabs()
    {
        var group = new TabGroup
        {
            tabIdle = Resources.Picture("kit/choice"),
            tabHover = Resources.Picture("kit/door-yellow"),
            tabActive = Resources.Picture("kit/choice-on"),
        };
        // The group and the row layout sit on the same object, whose children are the tabs added
        // in the loop.
        var tabs = new SceneObject("Tabs", Pinned(Alignment.UpperCenter, 0, -30, 800, 130)) { group, new Row { Spacing = 20 } };
        var card = new Panel("Tabs card", "kit/card", At(0, 0, 900, 460)) { tabs };
        foreach (var thing in Things)
        {
            // No tab is selected through the group here, so the first look is set by hand. It has
            // to agree with the content that is made active below, which uses the same test.
            var picture = new Image { Sprite = thing == Things[0] ? group.tabActive : group.tabIdle };
            tabs.Add(new SceneObject(thing, At(0, 0, 240, 120))
            {
                picture,
                new TabButton { tabGroup = group, background = picture },
                new TouchFeel { Sound = "tab" },
                new Icon("Icon", thing, At(0, 0, 80, 80)),
            });
            // All contents lie on the same spot, so just one of them may be active at a time.
            var content = new Icon("Content", thing, At(0, -70, 240, 240));
            content.Item.Active = thing == Things[0];
            // Contents go into the list in the order in which the tabs go into the row, so the
            // second content belongs to the second tab. Keep both additions in the same pass.
            group.objectsToSwap.Add(content);
            card.Add(content);
        }
        return card;
    }

    /// <summary>A button that can be busy. Each touch shows the next state.</summary>
    private static Panel Busy(GalleryStage stage)
    {
        // The wheel has the same place as the button "Go", so that one can stand in for the other.
        var wheel = new Icon("Loading", "kit/glyph-retry", At(-200, 0, 100, 100)) { Image = { Color = Palette.Berry } };
        var go = new PushButton("Go", ButtonLook.Small(Tint.Green), At(-200, 0, 320, 112)) { Text = "Go" };
        var status = new UIButtonStatusHandle { enableView = go, loadingView = wheel };
        return new Panel("Busy", "kit/card", At(0, 0, 900, 300))
        {
            status,
            go,
            wheel,
            new PushButton("Next state", ButtonLook.Small(Tint.Purple), At(200, 0, 340, 100))
            {
                Text = "Next state",
                Clicked =
                {
                    () =>
                    {
                        // Goes round through the values 0, 1 and 2: from 2 it comes to (2 + 1) % 3
                        // = 0. A further state in the enum would need a larger divisor to be
                        // reached.
                        status.SetStatus((UIButtonStatus)(((int)status.status + 1) % 3));
                        // Reads the status back from the handle, after it was set, instead of
                        // naming the one that was asked for.
                        stage.Say(status.status.ToString());
                    },
                },
            },
        };
    }

    /// <summary>Five of the portraits that players can have; a touch gives another.</summary>
    private static SceneObject Heads()
    {
        // Both the count of heads and the step of a touch, which keeps the numbers of the heads
        // apart.
        const int Shown = 5;
        var row = new SceneObject("Heads", At(0, 0, 900, 150)) { new Row { Spacing = 30 } };
        for (var i = 0; i < Shown; i++)
        {
            // Copies i into a variable that is new in each pass, because the handler below changes
            // it. Had the handler captured i itself, all heads would share one counter, which
            // stands at 5 after the loop.
            var (number, own, friend, sent) = (
                i,
                new Icon("Own", "kit/choice", At(0, 0, 110, 110)),
                new Icon("Friend", "kit/choice", At(0, 0, 110, 110)),
                new Icon("Sent", "kit/choice", At(0, 0, 110, 110)));
            var head = new HeadIcon { _iconImgFaceBookEmpty = own.Image, _iconImgXw = friend.Image, _iconImgFaceBook = sent.Image };
            // The handler adds before it passes the number on: head 2 shows 2 at first, then 7,
            // then 12. Each head keeps its remainder by five, so no two ask for the same number.
            row.Add(new PushButton("Head", ButtonLook.Tile("sky"), At(0, 0, 150, 150))
            {
                Inside = { head, own, friend, sent },
                Clicked = { () => head.SetFaceBookId("", number += Shown) },
            });
            head.SetFaceBookId("", number);
        }
        return row;
    }

    /// <summary>Three panes that show one picture.</summary>
    private static SceneObject Windows()
    {
        // Three panes of 250 with two gaps of 30 take 810 of the row's 900. The strip is three
        // panes wide, 750, so that each pane can stand for one third of it.
        const int Pane = 250;
        var material = new Material("view", "stripes");
        var row = new SceneObject("Windows", At(0, 0, 900, 200)) { new Row { Spacing = 30 } };
        // Counts from -1 so that i * Pane gives the offsets -250, 0 and 250, with the middle pane
        // at zero.
        for (var i = -1; i <= 1; i++)
        {
            var view = new Image { Sprite = Resources.Picture("backgrounds/evening"), IsSliced = false, Material = material };
            row.Add(new SceneObject("Window", At(0, 0, Pane, 200))
            {
                view,
                new UIStripbg { stripWidth = 3 * Pane, stripHeight = 900, stripOffsetX = i * Pane },
            });
        }
        return row;
    }

    /// <summary>
    /// The fade sits on the object that holds the moon, not on the card, and both buttons capture
    /// that one component.
    /// </summary>
    private static Panel Fades()
    {
        var fade = new CanvasGroupFade();
        return new Panel("Fades", "kit/card", At(0, 0, 900, 300))
        {
            new SceneObject("Faded", At(-200, 0, 220, 220)) { fade, new Icon("Moon", "icons/moon", At(0, 0, 220, 220)) },
            new PushButton("Fade in", ButtonLook.Small(Tint.Purple), At(200, 70, 340, 100)) { Text = "Fade in", Clicked = { () => fade.FadeInAnim() } },
            new PushButton("Fade out", ButtonLook.Small(Tint.Purple), At(200, -70, 340, 100)) { Text = "Fade out", Clicked = { () => fade.FadeOutAnim() } },
        };
    }
}
