/*
 * Lays out the page for downloads and wires it to one DownloadCounter, which does the work. Build
 * first makes the video player, the loading sign and the bar, hands them to the counter, and then
 * places the same objects in the tree it returns. The buttons call the counter's methods, and
 * three of them are switches whose caption holds their state.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>
/// A film comes from a service on this machine, which can break off, send something else or be reached over mobile data only.
/// What is there already is never fetched twice, and the film plays once it has been checked.
/// </summary>
[GalleryPage(PageGroup.Outside, "Downloads", "icons/globe")]
internal static class DownloadsPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        PanelsPage.AddPanelsTo(stage);
        var film = new VideoPlayer { FramesPerSecond = 15, Loop = true };
        var wheel = new Icon("Loading", "kit/glyph-retry", At(0, 0, 150, 150)) { Image = { Color = Palette.Berry } };
        var ready = new Icon("Ready", "icons/check", Pinned(Alignment.UpperRight, -20, -20, 110, 110));
        // Just refers to the wheel and the tick; both are also put in the tree below.
        var sign = new UIRotateLoading { loadingView = wheel, finishedView = ready };
        var bar = new ProgressBar("Progress", At(0, -10, 780, 60), color: "green");
        var counter = new DownloadCounter { Say = stage.Say, Film = film, Sign = sign, Bar = bar };
        // The counter is not part of the returned tree: the stage holds it.
        stage.Things.Add(counter);
        // In the button area, two cells of 450 and a gap of 40 fill the width of 940, and three
        // rows take 416 of the height of 640.
        return new SceneObject("Downloads", new RectTransform().Fill())
        {
            new Panel("Card", "kit/card", At(0, 360, 700, 620))
            {
                new Panel("Screen", "kit/row", At(0, 0, 560, 560))
                {
                    new Mask(),
                    sign,
                    new SceneObject("Film", new RectTransform().Fill()) { new Picture(), film },
                    wheel,
                    ready,
                },
            },
            bar,
            new SceneObject("Buttons", At(0, -360, 940, 640))
            {
                new Grid { CellSize = new(450, 112), Spacing = new(40, 40), Columns = 2, Align = Alignment.Center },
                NewButton("Fetch", "Fetch the film", Tint.Green, counter.Fetch),
                NewButton("How far", "How far is it?", Tint.Purple, () => PopupPanelManager.Show<ResourcesDownloadBox>()),
                NewButton("Breaks", "Breaks off: no", Tint.Grey, button => counter.Toggle(button, "Breaks off", counter.BreakOff)),
                NewButton("False", "False file: no", Tint.Grey, button => counter.Toggle(button, "False file", counter.SendSomethingElse)),
                NewButton("Mobile", "Mobile data: no", Tint.Grey, button => counter.Toggle(button, "Mobile data", DownloadCounter.UseMobileData)),
                NewButton("Again", "Delete it", Tint.Pink, counter.Begin),
            },
        };
    }

    /// <summary>
    /// For handlers that do not need the button: wraps the action, so that buttons are built in one
    /// place, the overload below.
    /// </summary>
    private static PushButton NewButton(string name, string text, Tint tint, Action clicked) => NewButton(name, text, tint, _ => clicked());

    /// <summary>
    /// The handler gets the button itself, because Toggle reads and rewrites its text. A switch
    /// must start with a text ending in "no", or its first click turns it off.
    /// </summary>
    private static PushButton NewButton(string name, string text, Tint tint, Action<PushButton> clicked)
    {
        // The grid sets the place, and the size repeats its cell.
        var button = new PushButton(name, ButtonLook.Small(tint), At(0, 0, 450, 112)) { Text = text };
        button.Clicked.Add(() => clicked(button));
        return button;
    }
}
