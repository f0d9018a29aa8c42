namespace Velvet.Sessions;

/// <summary>What is only counted until the game ends.</summary>
public static class AppTempData
{
    /// <summary>How often an advert gives more moves when they have run out.</summary>
    public const int watch_ads_reward_3moves_limit = 3;

    static AppTempData() => World.OnReset(static () => watch_ads_reward_3moves_count = 0);

    public static int watch_ads_reward_3moves_count { get; set; }
}
