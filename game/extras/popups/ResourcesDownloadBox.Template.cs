/*
 * Builds the download window and registers it with the popup manager. It holds two views, one with
 * numbers, bar and buttons and one with the words for a missing network, and the box later shows
 * one of them at a time. The parts are made first, then the box that refers to them, and last the
 * handlers that call the box.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

public sealed partial class ResourcesDownloadBox
{
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<ResourcesDownloadBox>("Popup/ResourcesDownloadBox", PopupPanelType.ResourcesDownloadBox, Build);

    private static SceneObject Build()
    {
        var size = new Caption("Size", TextLook.Number, At(0, 0, 380, 70), align: Alignment.MiddleLeft);
        var count = new Caption("Count", TextLook.Number, At(0, 0, 260, 70), align: Alignment.MiddleRight);
        var bar = new ProgressBar("Progress", At(0, 0, 700, 56), color: "green");
        var start = new PushButton("Start", ButtonLook.Small(Tint.Green), At(0, 0, 420, 112)) { Key = "downloads.start" };
        // Start and pause are both in the column, but ShowProgress never shows them together: one
        // needs a running download, the other a stopped one.
        var pause = new PushButton("Pause", ButtonLook.Small(Tint.Orange), At(0, 0, 420, 112)) { Key = "downloads.pause" };
        var info = new SceneObject("Info", new RectTransform { Size = new(760, 420) })
        {
            new Column { Spacing = 26, Align = Alignment.UpperCenter },
            new Caption("Text", TextLook.Heading, At(0, 0, 760, 110)) { Key = "downloads.text" },
            new SceneObject("Numbers", new RectTransform { Size = new(700, 70) }) { new Row { Spacing = 60 }, size, count },
            bar,
            start,
            pause,
        };
        // As large as the info view, so that the window keeps its size when one takes the other's
        // place.
        var offline = new SceneObject("Offline", new RectTransform { Size = new(760, 420) })
        {
            new Caption("Text", TextLook.Heading, new RectTransform().Fill()) { Key = "network.text" },
        };
        var window = new PopupWindow("ResourcesDownloadBox", width: 900) { TitleKey = "downloads.title" };
        var box = new ResourcesDownloadBox
        {
            disconnectView = offline,
            downloadInfoView = info,
            downloadSize = size.Label,
            downloadCount = count.Label,
            downloadProgress = bar,
            downloadStartButton = start.Item,
            downloadPauseButton = pause.Item,
        };
        // Bound only now, because the box had to be given the buttons before its methods could be
        // given to them.
        start.Clicked.Add(box.OnStart);
        pause.Clicked.Add(box.OnPause);
        window.CloseButton.Clicked.Add(box.OnClose);
        window.Add(box);
        window.Add(new Icon("Picture", "icons/house", At(0, 0, 200, 200)));
        window.Add(info);
        window.Add(offline);
        return window;
    }
}
