/*
 * Listens to PlayerData.PurseChanged and turns each change into a coin or gem event, with the
 * direction taken from the sign and the amount sent without it.
 */
using System.Runtime.CompilerServices;
using Analytics;

namespace Velvet.Measuring;

/// <summary>Tells measuring of all coins and gems that come and go.</summary>
internal static class PurseLog
{
    /// <summary>Earning so many in all is told of, once.</summary>
    private const int ManyGems = 800;

    /// <summary>
    /// The runtime calls this when the module is loaded, so nobody has to start the log.
    /// </summary>
    [ModuleInitializer]
    internal static void Follow() => PlayerData.PurseChanged += Write;

    private static void Write(PlayerData player, CurrencyType currency, int change, string item)
    {
        if (currency is CurrencyType.Coin)
        {
            AppEventTracker.LogEventCoin(change > 0 ? Feature_COIN_TRACKING.TRACKING_TYPE._in : Feature_COIN_TRACKING.TRACKING_TYPE._out, item, Math.Abs(change));
            return;
        }
        // At least, not exactly: a gain can jump from 790 to 820.
        if (player.tempData is { earnedGemCount: >= ManyGems, push_earnedGemCount_event: false })
        {
            player.tempData.push_earnedGemCount_event = true;
            AppEventTracker.PushEventGemEarned_Gequal800();
        }
        AppEventTracker.LogEventGem(change > 0 ? Feature_GEM_TRACKING.TRACKING_TYPE._in : Feature_GEM_TRACKING.TRACKING_TYPE._out, item, Math.Abs(change));
    }
}
