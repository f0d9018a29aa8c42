/*
 * Checks how rewards are written, how they fly and where they land. The first tests compare the
 * texts of two tables that round times differently. The others run particles or reward items for a
 * number of steps and look at positions, or at the order in which the CompleteAction callbacks
 * fill a list.
 */
using Popup;
using Velvet.Popups;

namespace Velvet.Tests.Popups;

public sealed class RewardTests : GameTest
{
    public RewardTests()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        Texts.Load();
    }

    /// <summary>
    /// Times are rounded down here: 3599 seconds are 59 minutes, and 30 seconds are 0. Stamina that
    /// is not endless is a count, so 3600 stays a number.
    /// </summary>
    [Theory]
    [InlineData(RewardType.CurrencyStaminaInf, 3599, "59\u00A0min")]
    [InlineData(RewardType.CurrencyStaminaInf, 7200, "2\u00A0h")]
    [InlineData(RewardType.StartBoosterMoveInfi, 30, "0\u00A0min")]
    [InlineData(RewardType.CurrencyStamina, 3600, "x3600")]
    public void AmountsReadAsCountsOrTimes(RewardType type, int count, string text) => Assert.Equal(text, RewardSpriteTable.TextOf(type, count));

    /// <summary>
    /// Times are rounded up here: 61 seconds are 2 minutes, 3599 are 60 minutes, and one second
    /// more than an hour is 2 hours.
    /// </summary>
    [Theory]
    [InlineData(SysteItemType.UnlimitEnergy, 61, "2\u00A0min")]
    [InlineData(SysteItemType.UnlimitEnergy, 3599, "60\u00A0min")]
    [InlineData(SysteItemType.UnlimitEnergy, 3601, "2\u00A0h")]
    [InlineData(SysteItemType.Diamond, 1500, "1,500")]
    public void AmountsOfTheHomeMapReadInThePlayersLanguage(SysteItemType type, int count, string text) =>
        Assert.Equal(text, new SystemAwardItem(type, 0, count).numToString());

    [Fact]
    public void AStreamThatIsPlayedAgainIsNotPulledTwice()
    {
        // Two equal streams, the first played once and the second twice.
        var streams = new[] { 1, 2 }.Select(static plays =>
        {
            var (stream, steering) =
                (new ParticleSystem
                {
                    Layer = new()
                    {
                        Bursts = [[0, 1]],
                        Speed = [0],
                        Duration = 0.1f,
                        Life = [1],
                    }
                }, new CollectParticles
                {
                    targetPosition = new(
                    256, 0)
                });
            _ = new SceneObject("Stream") { stream, steering };
            for (var i = 0; i < plays; i++) steering.Play();
            return stream;
        }).ToList();
        Steps(45);
        // Between start and target, so the pull is at work; particles that had not moved or had
        // already arrived would agree in the next line anyway.
        Assert.InRange(streams[0].Living[0].Position.X, 1, 255);
        Assert.Equal(streams[0].Living[0].Position, streams[1].Living[0].Position);
    }

    [Theory]
    [InlineData(40)] // before the gift has opened
    [InlineData(200)]
    public void EachRewardArrivesOnceAndNothingStaysBehind(int steps)
    {
        var arrived = new List<RewardType>();
        var popup = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupReward).Open<PopupReward>()!;
        foreach (var type in new[] { RewardType.CurrencyCoin, RewardType.IngameBoosterHammer, RewardType.IngameBoosterBomb })
            popup.Add(type, 2).CompleteAction = () => arrived.Add(type);
        popup.Align(10, 14);
        Steps(steps);
        popup.PlayCollectItems();
        // The second call stands for an impatient touch and must not make a reward arrive again.
        popup.PlayCollectItems();
        Steps(120);
        // The bomb arrives before the hammer although it was added after it.
        Assert.Equal([RewardType.CurrencyCoin, RewardType.IngameBoosterBomb, RewardType.IngameBoosterHammer], arrived);
        Assert.False(PopupSystem.Instance!.IsShowingPopup());
        Assert.Empty(World.All<RewardItemController>().ToList());
        Assert.Empty(Errors);
    }

    /// <summary>The popups have a camera of their own, so the card lies elsewhere in the world than where it is seen.</summary>
    [Fact]
    public void WhatHasAHomeOnTheScreenLandsOnIt()
    {
        // Only the plain hammer has a home. The bomb has none, and the spoon is a hammer of
        // another kind that must not take this one.
        _ = new SceneObject("Card", new Transform { LocalPosition = new(3, -4) }) { new RewardHome(RewardType.IngameBoosterHammer) };
        Steps(1);
        var (hammer, bomb) = (new RewardItemController(RewardType.IngameBoosterHammer, 1), new RewardItemController(RewardType.IngameBoosterBomb, 1));
        var spoon = new RewardItemController(RewardType.IngameBoosterHammer, 1, PropsType.Spoon);
        var landed = new List<Vector2>();
        // Each item is seen by the popup camera and the card by the main one, so the two are
        // compared in pixels, where less than 2 apart counts as landed.
        foreach (var item in new[] { hammer, bomb, spoon })
            item.CompleteAction = () => landed.Add(PopupSystem.Instance!.popupCamera.WorldToScreen(item.Transform.Position).XY);
        RewardFlight.Begin([hammer, bomb, spoon]);
        Steps(90);
        var card = Camera.Main!.WorldToScreen(new(3, -4)).XY;
        Assert.Equal([true, false, false], landed.Select(place => (place - card).Length < 2));
    }
}
