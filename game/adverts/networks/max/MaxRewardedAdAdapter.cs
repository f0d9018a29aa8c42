/*
 * Serves rewarded adverts through the inherited full-screen handling, and picks the reward event
 * out of those the base leaves over.
 */
namespace Velvet.Adverts;

public sealed class MaxRewardedAdAdapter() : MaxFullScreenAdAdapter<MaxRewardedAdAdapter>(AdvertFormat.Rewarded)
{
    protected override void HearMore(AdvertEvent told)
    {
        if (told.Kind == AdvertEventKind.Reward) OnRewardedAdReceivedRewardEvent(told.UnitId, told.Reward);
    }

    private void OnRewardedAdReceivedRewardEvent(string adId, AdvertReward reward)
    {
        // Listeners get the event's own ad unit id; the reward itself goes only to the log.
        TellReward(adId);
        Tell($"Recorded rewarded received, placement = {adId} with response {reward}");
    }
}
