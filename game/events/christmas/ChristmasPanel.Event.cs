using System.Runtime.CompilerServices;
using Velvet.Popups;

namespace Velvet.Activities;

public sealed partial class ChristmasPanel
{
    /// <summary>
    /// In winter each win in a row dresses the tree, and every second one earns a parcel. A parcel waits at home until it has been seen;
    /// when the streak goes on or ends before that, it is credited at once.
    /// </summary>
    public static class ChristmasEventUtility
    {
        public const int match3LevelToShow = 20;

        /// <summary>The tree is complete, and the next win begins anew.</summary>
        public const int Longest = 6;

        private const string Source = "christmas-bundle";

        /// <summary>For the second, the fourth and the sixth win.</summary>
        public static readonly IReadOnlyList<Pack> Parcels =
        [
            new(Source, (RewardType.CurrencyCoin, 200)),
            new(Source, (RewardType.StartBoosterBomb, 1)),
            new(Source, (RewardType.IngameBoosterHammer, 1)),
        ];

        private static DateTime End => new(GetYearOfYear() + 1, 1, 15);

        /// <summary>The year in which the running winter has begun.</summary>
        public static int GetYearOfYear() => DateTimeUtility.GetNow() is var now && now.Month <= 2 ? now.Year - 1 : now.Year;

        public static bool Available() => DateTimeUtility.GetNow() is var now
            && now >= new DateTime(GetYearOfYear(), 10, 1) && now <= End && PlayerData.GetLevel() >= match3LevelToShow;

        public static float GetRemainingTimeInSeconds() => (float)(End - DateTimeUtility.GetNow()).TotalSeconds;

        /// <summary>The parcel that waits to be seen, from 0 to 2.</summary>
        public static int? WaitingParcel =>
            PlayerData.current is { WinStreakAnim: true, WinStreakCount: >= 2 and var wins } ? Math.Min(wins, Longest) / 2 - 1 : null;

        /// <summary>The tree at home has not shown yet what became of the streak.</summary>
        public static bool HasNews(PlayerData player) => Available() && (WaitingParcel is not null || player.WinStreakSeen != player.WinStreakCount);

        /// <summary>The tree was seen as it is.</summary>
        public static void NoteSeen(PlayerData player) => player.WinStreakSeen = player.WinStreakCount;

        [ModuleInitializer]
        internal static void Follow()
        {
            Endings.Watch(static () =>
            {
                if (PlayerData.current is { } player && WaitingParcel is not null && !Available()) Settle(player);
            });
            LevelResults.Won += CountWin;
            LevelResults.Lost += CountLoss;
            LevelStakes.Add("daily/icon-christmas", static () => LevelEngines.Current is { CostsLife: true } && Available() ? PlayerData.current!.WinStreakCount % Longest : 0);
        }

        /// <summary>One more win in a row. After the winter it only pays what nobody came home to see. The caller saves.</summary>
        public static void CountWin(PlayerData player)
        {
            var isWinter = Available();
            if (!isWinter || player.WinStreakCount >= Longest || (player.WinStreakAnim && player.WinStreakCount % 2 == 1)) Settle(player);
            if (!isWinter) return;
            player.WinStreakCount++;
            player.WinStreakAnim |= player.WinStreakCount % 2 == 0;
        }

        /// <summary>The streak is over. The caller saves.</summary>
        public static void CountLoss(PlayerData player)
        {
            Settle(player);
            player.WinStreakCount = 0;
        }

        /// <summary>Gives the parcel that waits, once, in one save.</summary>
        public static Pack? Claim(int multiplier)
        {
            if (PlayerData.current is not { } player || Settle(player, multiplier, isSeen: true) is not { } parcel) return null;
            NoteSeen(player);
            Model.Instance.Save();
            return parcel;
        }

        private static Pack? Settle(PlayerData player, int multiplier = 1, bool isSeen = false)
        {
            var parcel = WaitingParcel is { } waiting ? Parcels[waiting].Times(multiplier) : null;
            if (isSeen) parcel?.Credit(player);
            else if (parcel is not null) Endings.Pay(player, "christmas.title", parcel);
            player.WinStreakAnim = false;
            player.WinStreakCount %= Longest;
            return parcel;
        }
    }
}
