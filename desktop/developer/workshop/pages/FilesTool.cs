/*
 * Serves the player's data folder over HTTP while the page lives, and shows the address to type
 * into a browser. Served owns the server: it begins for this machine alone on the first frame,
 * begins anew when the switch changes, and stops when it is destroyed.
 */
using System.Net;
using JxCore.Net;
using Velvet.Desktop.Gallery;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Lets a browser see the player's files as long as this page is open.</summary>
internal static class FilesTool
{
    public static SceneObject Build(GalleryStage _)
    {
        var address = new Caption("Address", TextLook.Words with { Size = 44, Color = Palette.Plum }, new RectTransform().Fill(30, 20, 30, 20));
        var served = new Served { Address = address.Label };
        var others = new Switch("Others", Pinned(Alignment.MiddleRight, -50, 0, 0, 0));
        others.Changed.Add(served.Begin);
        return new("Files", new RectTransform().Fill())
        {
            served,
            new Icon("Folder", "icons/book", At(0, 400, 380, 380)),
            new Caption("Words", TextLook.Words, At(0, 110, 860, 80)) { Key = "workshop.files.text" },
            new Panel("Card", "kit/row", At(0, -40, 880, 190)) { address },
            new Panel("Switch", "kit/row", At(0, -270, 880, 130))
            {
                new Caption("Other machines", TextLook.Words, Pinned(Alignment.MiddleLeft, 50, 0, 560, 80), align: Alignment.MiddleLeft) { Key = "workshop.files.others" },
                others,
            },
        };
    }

    private sealed class Served : Component
    {
        private SimpleHTTPServer? server;

        public required Label Address { get; init; }

        /// <summary>For this machine alone, or for others too.</summary>
        public void Begin(bool isOpen)
        {
            // The running server must let go before its successor starts. On the first call there
            // is none yet.
            server?.Stop();
            server = new(Folders.PlayerData) { IsOpen = isOpen };
            try
            {
                // The address is read after a successful start. If the listener can't start, the
                // label says so instead, and the page stays usable: turning the switch tries again
                // with a new server.
                server.Start();
                Address.Text = server.Address;
            }
            catch (HttpListenerException)
            {
                Address.Show("workshop.files.taken");
            }
        }

        protected override void OnFirstFrame() => Begin(isOpen: false);
        protected override void OnDestroyed() => server?.Stop();
    }
}
