/*
 * Plays effects and pieces of the sweets board on a tray of three by three cells. Build collects
 * the template paths from two folders and makes a button for each; a click hands the path to the
 * tray. SweetsTray then shows a copy at once and replaces it with a new one at a steady interval.
 */
using Velvet.ChipCore;
using Velvet.Desktop.Staging;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What the pieces of the board of sweets show in motion: the chosen one plays on a small tray, again and again.</summary>
[GalleryPage(PageGroup.Content, "Sweets", "icons/party")]
internal static class SweetsPage
{
    private static readonly string[] Folders = ["Chip/GameEffect/", "Chip/GamePlaying/"];

    public static SceneObject Build(GalleryStage stage)
    {
        // At least one template must lie in these folders, as the tray takes the first path to
        // begin with.
        string[] paths = [.. Templates.Paths.Where(static path => Folders.Any(path.StartsWith)).Order()];
        var tray = new SweetsTray(paths[0]);
        stage.Things.Add(new SceneObject("Place", new Transform { LocalPosition = new(0, 4.1f) })
        {
            // The board is 3 * 1.7 + 0.4 = 5.5 wide, which leaves a rim of 0.2 around the cells.
            Stage.NewPanel("kit/board", new(SweetsTray.Size + 0.4f, SweetsTray.Size + 0.4f), order: 0, pixelsPerUnit: 1),
            new SceneObject("Tray") { tray },
        });
        var names = new ScrollList("Names", new RectTransform().Fill(30, 24, 24, 24), cell: new(440, 92), spacing: new(14, 16));
        foreach (var path in paths)
        {
            var name = path[(path.LastIndexOf('/') + 1)..];
            // The tint is the position of the folder, 0 or 1. It cannot be -1, because the paths
            // were filtered by the same folders.
            names.Add(new PushButton(name, ButtonLook.Small((Tint)Array.FindIndex(Folders, path.StartsWith)), At(0, 0, 440, 92))
            {
                Text = name,
                Label = { LeastSize = 20 },
                Clicked = { () => tray.Show(path), () => stage.Say(name) },
            });
        }

        return new SceneObject("Sweets", new RectTransform().Fill())
        {
            new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 190, 1000, 800)) { names },
        };
    }

    /// <summary>Three by three cells; what is shown plays in the middle one.</summary>
    private sealed class SweetsTray(string path) : Component
    {
        public const float Size = Side * CellSize;

        private const int Side = 3;
        private const float CellSize = 1.7f;
        private const float Pause = 2;

        private SceneObject? shown;

        /// <summary>
        /// The old repetition is cancelled first, or each choice would add another one. The direct
        /// call to Play shows the new choice without waiting for the interval.
        /// </summary>
        public void Show(string chosen)
        {
            path = chosen;
            CancelCalls();
            CallRepeatedly(Play, Pause);
            Play();
        }

        protected override void OnFirstFrame()
        {
            // Cells are placed in steps of slotoffset, and this scale turns such a step into 1.7.
            // The copies are children of the tray and shrink or grow with it.
            var scale = CellSize / BoardManager.slotoffset;
            Transform.LocalScale = new(scale, scale, 1);
            // Odd and even cells alternate like a chessboard. Cell 5 is at column 2 - 1 = 1 and
            // row 1 - 1 = 0, to the right of the middle.
            for (var i = 0; i < Side * Side; i++)
                Owner.Add(EffectPictures.Drawn(i % 2 == 0 ? "tray-a" : "tray-b", new Vector3(i % Side - 1, i / Side - 1) * BoardManager.slotoffset, -20));
            Show(path);
        }

        /// <summary>
        /// The last copy goes before the next one comes, so the tray holds one at a time; the first
        /// time there is none to destroy.
        /// </summary>
        private void Play()
        {
            if (shown != null) World.Destroy(shown);
            shown = Templates.Copy(path, Transform);
        }
    }
}
