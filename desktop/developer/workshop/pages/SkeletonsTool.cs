/*
 * Leafs through the skeletons one at a time with two arrows. Turn moves the index, shows the asset
 * and adds a SkeletonAnimationTest, which is told where its buttons go. The figure lives in
 * stage.Things, so the first one appears when WorkshopPage lets the things wake.
 */
using Velvet.Desktop.Gallery;
using Velvet.Developer;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Every skeleton with a button for each of its looks and animations.</summary>
internal static class SkeletonsTool
{
    /// <summary>Six of them stand side by side.</summary>
    private const int ButtonWidth = 152, ButtonHeight = 46, ButtonsLeft = 88, ButtonsTop = 260;

    /// <summary>Skeletons with more looks or animations have no room here: the gallery's page shows them.</summary>
    private const int MostRows = 18;

    public static SceneObject Build(GalleryStage stage)
    {
        // Sorted by ordinal name, so the order doesn't hang on the order of loading or the
        // machine's language.
        SkeletonDataAsset[] assets = [.. Resources.LoadAll<SkeletonDataAsset>("").Where(IsSmall).OrderBy(static asset => asset.Name, StringComparer.Ordinal)];
        var (figure, shown) = (new SkeletonStage(), 0);
        var place = new SceneObject("Figure", new Transform { LocalPosition = new(0, -4.2f, 0) }) { figure };
        // Way 0 shows the first asset without moving on.
        place.Add(new StartsWith { Do = () => Turn(0) });
        stage.Things.Add(place);
        return new("Skeletons", new RectTransform().Fill())
        {
            NewArrow("Back", "kit/glyph-left", Alignment.LowerLeft, -1),
            NewArrow("Next", "kit/glyph-right", Alignment.LowerRight, 1),
        };

        PushButton NewArrow(string name, [Names<Sprite>] string icon, Alignment side, int way) =>
            new(name, ButtonLook.Round(Tint.Pink), Pinned(side, 0, 40, 110, 110)) { Icon = icon, Clicked = { () => Turn(way) } };

        void Turn(int way)
        {
            // Adding the length keeps the index from going below zero, since % keeps the sign in
            // C#. With 20 assets, a step back from 0 gives (0 - 1 + 20) % 20 = 19.
            shown = (shown + way + assets.Length) % assets.Length;
            figure.Show(assets[shown]);
            // Must follow Show, as it is added to the figure that Show has just brought.
            figure.Shown!.Owner.Add(new SkeletonAnimationTest { dis = ButtonsLeft, top = ButtonsTop, width = ButtonWidth, height = ButtonHeight });
            stage.Say(assets[shown].Name);
        }
    }

    /// <summary>
    /// Needs data and at least one animation. The longer of both lists decides: 12 animations with
    /// 19 skins are too many.
    /// </summary>
    private static bool IsSmall(SkeletonDataAsset asset) =>
        asset.GetSkeletonData(false) is { animations.Count: > 0 } data && Math.Max(data.animations.Count, data.skins.Count) <= MostRows;

    private sealed class StartsWith : Component
    {
        public required Action Do { get; init; }

        protected override void OnFirstFrame() => Do();
    }
}
