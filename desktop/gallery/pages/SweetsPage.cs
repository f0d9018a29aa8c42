using System;
using System.Collections.Generic;
using System.Linq;
using Velvet.ChipCore;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What the pieces of the board of sweets show in motion, side by side and again and again. A press tells a name.</summary>
[GalleryPage(PageGroup.Content, "Sweets", "icons/party")]
internal static class SweetsPage
{
    private static readonly (string Name, string Folder)[] Groups = [("effects", "Chip/GameEffect/"), ("plays", "Chip/GamePlaying/")];

    public static SceneObject Build(GalleryStage stage)
    {
        var groups = new Choices("Groups", Pinned(Alignment.UpperCenter, 0, -30, 940, 124));
        var shelf = new SweetsShelf { Told = { stage.Say } };
        stage.Things.Add(new SceneObject("Shelf", new Transform { LocalPosition = new(0, 6) }) { shelf });
        groups.Changed.Add(name => shelf.Fill(Array.Find(Groups, group => group.Name == name).Folder));
        groups.Fill([.. Groups.Select(static group => group.Name)]);
        return new SceneObject("Sweets", new RectTransform().Fill()) { new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 190, 1000, 184)) { groups } };
    }

    /// <summary>Rows of cells in which effects play.</summary>
    private sealed class SweetsShelf : Component
    {
        private const int Columns = 8;
        private const float CellSize = 1.25f;
        private const float Pause = 2;

        private readonly List<SceneObject> shown = [];
        private string folder = "";

        public Handlers<string> Told { get; } = [];

        public void Fill(string folder)
        {
            this.folder = folder;
            if (IsOn) Play();
        }

        protected override void OnFirstFrame()
        {
            Play();
            CallRepeatedly(Play, Pause);
        }

        private void Play()
        {
            foreach (var cell in shown) World.Destroy(cell);
            shown.Clear();
            foreach (var path in Templates.Paths.Where(path => path.StartsWith(folder, StringComparison.Ordinal)).Order()) shown.Add(NewCell(path, shown.Count));
        }

        private SceneObject NewCell(string path, int index)
        {
            var scale = CellSize / BoardManager.slotoffset;
            var cell = new SceneObject("Cell", new Transform
            {
                LocalPosition = new((index % Columns - (Columns - 1) / 2f) * CellSize, -(index / Columns) * CellSize),
                LocalScale = new(scale, scale, 1),
            })
            {
                EffectPictures.Drawn((index + index / Columns) % 2 == 0 ? "tray-a" : "tray-b", default, -20),
            };
            Owner.Add(cell);
            Templates.Copy(path, cell.Transform);
            return cell;
        }
    }
}
