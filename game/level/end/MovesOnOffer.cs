namespace Velvet.Levels;

/// <summary>Is there while a level offers more moves. A player who watches an advert for them, or buys some, has not refused them.</summary>
internal sealed class MovesOnOffer : Component
{
    protected override void OnCreate() => OnFrame();
    protected override void OnFrame() => LevelDeal.SetRefusal(!Attention.IsAway);
}
