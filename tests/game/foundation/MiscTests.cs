/*
 * Checks three helpers of MiscUtils: decoding of character numbers, splitting of a list and the
 * flight of gift rewards. Only the last needs a world, with a camera, an object pool and a canvas
 * in place before the rewards are created.
 */
using Velvet.Assets;
using Velvet.Extras;

namespace Velvet.Tests.Foundation;

public sealed class MiscTests : GameTest
{
    /// <summary>
    /// An escape needs eight hex digits that name a real character. Too few digits, a number above
    /// 10FFFF, a surrogate or other letters leave the text as it was.
    /// </summary>
    [Theory]
    [InlineData(@"a\U0001F600b", "a😀b")]
    [InlineData(@"\U00000041\U00000042", "AB")]
    [InlineData(@"\U0001F60 \U00110000 \U0000D800 \Uzzzzzzzz", @"\U0001F60 \U00110000 \U0000D800 \Uzzzzzzzz")]
    public void NumbersOfCharactersBecomeCharacters(string text, string expected) => Assert.Equal(expected, MiscUtils.DecodeUTF16(text));

    [Theory]
    [InlineData(2, "", "")]
    [InlineData(3, "0,1", "2")]
    [InlineData(4, "0,1,2", "3")]
    [InlineData(5, "0,1,2", "3,4")]
    public void AListIsSplitWithItsLargerPartFirst(int count, string first, string second)
    {
        // An odd count gives the extra item to the front: 5 becomes 3 and 2.
        MiscUtils.SplitListByTow([.. Enumerable.Range(0, count)], out var front, out var back);
        Assert.Equal((first, second), (MiscUtils.GetArrayString(front.ToArray()), MiscUtils.GetArrayString(back.ToArray())));
    }

    [Fact]
    public void RewardsFlyOutInTwoRowsOneAfterAnother()
    {
        _ = new SceneObject("Camera") { new Camera() };
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        var gift = new SceneObject("Gift", new RectTransform());
        new SceneObject("UI", new RectTransform()) { new Canvas() }.Add(gift);
        World.Step();

        var hasArrived = false;
        var kinds = new[] { SysteItemType.Diamond, SysteItemType.Skin, SysteItemType.Energy, SysteItemType.Star, SysteItemType.Diamond };
        var views = MiscUtils.CreateGiftRewards([.. kinds.Select(kind => new SystemAwardItem(kind, 0, 3))], gift.Transform, null, () => hasArrived = true);
        Assert.Equal([1, 2, 2, 1, 1], views.Select(view => view.LocalScale.X));
        // Only the first reward of each row, at index 0 and 3, is visible at the start.
        Assert.Equal([true, false, false, true, false], views.Select(view => view.Owner.Active));

        Steps(75);
        Assert.False(hasArrived);
        Steps(20);
        Assert.True(hasArrived);
        // Each row is centred by itself with 162 between neighbours, so three stand at -162, 0 and
        // 162 and two at -81 and 81.
        Assert.Equal(["-162 288", "0 288", "162 288", "-81 -96", "81 -96"], views.Select(view => $"{view.LocalPosition.X:0} {view.LocalPosition.Y:0}"));
    }
}
