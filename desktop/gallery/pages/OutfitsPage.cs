/*
 * Dresses one skeleton figure from buttons, one for each kind of clothing. Build loads the
 * skeleton, scales the figure to a fixed height and sorts its skins by the start of their names. A
 * press gives the next skin of that kind to TestingScene, which puts the figure together again.
 */
using Velvet.Developer;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Skins of one skeleton that are put together: each button puts on the next of its kind, over what is worn.</summary>
[GalleryPage(PageGroup.Motion, "Outfits", "icons/hanger")]
internal static class OutfitsPage
{
    private const float Height = 9.4f, Foot = -3.1f;

    private static readonly string[] Kinds = ["hair", "dress", "shoes", "hat", "glasses", "bag"];

    public static SceneObject Build(GalleryStage stage)
    {
        var asset = Resources.Load<SkeletonDataAsset>("Characters/Heroine")!;
        var data = asset.GetSkeletonData(false)!;
        var figure = new MySkeletonAnimation { skeletonDataAsset = asset, loop = true };
        var trial = new TestingScene { character = figure, defaultSkin = "dress-slip", animation = "wave" };
        // Brings a skeleton of any height to 9.4 units: one 470 high gets a scale of 0.02. The
        // height must not be zero.
        var scale = Height / data.height;
        stage.Things.Add(new SceneObject("Figure", new Transform { LocalPosition = new(0, Foot, 0), LocalScale = new(scale, scale, 1) }) { figure, trial });
        var buttons = new SceneObject("Kinds", Pinned(Alignment.LowerCenter, 0, 330, 960, 240)) { new Grid { CellSize = new(300, 108), Spacing = new(16, 16) } };
        foreach (var kind in Kinds)
        {
            // The dash ends the kind's name, so a longer word with the same start is not taken in.
            // Each kind needs at least one skin, because the handler divides by their number.
            string[] skins = [.. data.skins.Select(static skin => skin.Name).Where(name => name.StartsWith(kind + "-", StringComparison.Ordinal))];
            // Declared inside the loop, so each kind keeps its own place in its row of skins.
            var next = 0;
            buttons.Add(new PushButton(kind, ButtonLook.Small(Tint.Purple), new())
            {
                Text = kind,
                Clicked =
                {
                    () =>
                    {
                        // Has to be set before the skeleton is initialized, and the list of skins
                        // is read only after that.
                        trial.addonSkin = skins[next++ % skins.Length];
                        trial.InitializeSkeleton();
                        stage.Say(trial.skins[^1]);
                    },
                },
            });
        }
        return new("Outfits", new RectTransform().Fill())
        {
            buttons,
            new PushButton("Wave", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, 0, 200, 400, 108)) { Text = "Wave", Clicked = { trial.PlayAnimation } },
        };
    }
}
