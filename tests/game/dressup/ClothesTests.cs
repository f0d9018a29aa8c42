/*
 * Checks how the heroine changes clothes on a real figure with camera and canvas. Put hands an
 * action to heroine.Change, which runs it when it sees fit; the action dresses her and notes in
 * worn the dress and the brightness of that moment. The tests therefore read from worn which
 * wishes were carried out, and from the figure whether scale and material are as before. The
 * second test dresses the figure directly and looks into its slots.
 */
using MySkel;
using Velvet.People;
using Velvet.Skeletons;

namespace Velvet.Tests.Clothes;

public sealed class ClothesTests : GameTest
{
    private readonly Heroine heroine;
    private readonly MySkeletonGraphic figure;
    private readonly List<string> worn = [];

    public ClothesTests()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        new SceneObject("Screen", new RectTransform()) { new Canvas() }.Add(heroine = new("Nerys", RectTransform.At(0, 0, 660, 1000)));
        Steps(1);
        figure = heroine.Change.Figure;
    }

    [Fact]
    public void TheLatestWishIsPutOnInFullLightAndNothingOfTheChangeStays()
    {
        var size = figure.Transform.LocalScale;
        Put("dress-lemon");
        Steps(10);
        Put("dress-gala");
        Steps(60);
        // The wish for the lemon dress was replaced after ten steps, before its action ran, so it
        // left no entry.
        Assert.Equal(["dress-gala in light 1"], worn);

        Steps(60);
        Assert.Equal((size, null), (figure.Transform.LocalScale, figure.Material));

        Put("dress-lemon");
        Steps(10);
        heroine.Item.Active = false;
        // Switching her off in the middle of a change carries out the waiting wish at once, and
        // scale and material go back without another step.
        Assert.Equal(2, worn.Count);
        Assert.Equal((size, null), (figure.Transform.LocalScale, figure.Material));
    }

    [Theory]
    [InlineData("dress-emerald", "top-", "bottom-")]
    [InlineData("coat-trench", "dress-")]
    [InlineData("top-stripes", "coat-")]
    [InlineData("hair-bun", "hair-")]
    public void NothingOfOldClothesIsSeenBelowNewOnes(string old, params string[] kinds)
    {
        var skins = figure.SkeletonData!.skins.Select(skin => skin.Name).ToArray();
        for (var i = 0; i < 12; i++)
        {
            // The old piece comes first and the new ones after it. The remainder walks through the
            // others of each kind, starting again when there are fewer than twelve.
            heroine.Figure.Wear([old, .. kinds.Select(kind => Others(kind)[i % Others(kind).Length])]);
            // Region names carry the skin between slashes, so a slot that still draws the old
            // piece gives itself away.
            Assert.DoesNotContain(figure.Skeleton!.slots.ToArray(), slot => (slot.Attachment as IDrawnAttachment)?.Region.Name.Contains($"/{old}/") == true);
        }

        string[] Others(string kind) => [.. skins.Where(name => name.StartsWith(kind) && name != old)];
    }

    /// <summary>
    /// Without a material the brightness is left blank, so "in light 1" also proves that the effect
    /// was on when she was dressed.
    /// </summary>
    private void Put(string dress) => heroine.Change.Begin(() =>
    {
        heroine.Figure.Wear([dress]);
        worn.Add($"{dress} in light {figure.Material?.Get("_Brightness").X:0.#}");
    });
}
