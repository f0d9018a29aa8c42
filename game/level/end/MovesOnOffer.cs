namespace Velvet.Levels;

/// <summary>Is there while a level waits for more moves. Whoever watches an advert for them, or buys some, has not refused.</summary>
internal sealed class MovesOnOffer : Component
{
    protected override void OnCreate() => OnFrame();
    protected override void OnFrame() => LevelDeal.SetRefusal(!Attention.IsAway);
}
