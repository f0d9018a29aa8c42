using System.IO;
using Match3;
using Popup;
using Velvet.Activities;
using Velvet.Sessions;

namespace Velvet.Tools.Commands;

/// <summary>Proves that what a level pays is there once, and what a booster costs is taken for a booster, wherever the game is killed.</summary>
public sealed class TortureWinCommand : ICommand
{
    private const int Kills = 100;

    /// <summary>How many a round tells of.</summary>
    private const int Moments = 5;

    private const int Bonus = 170;
    private const int Stars = 3;
    private const int RoomBonus = 300;
    private const int FirstGems = 1_000_000;
    private const int BoosterPrice = 20;

    /// <summary>Beyond the rooms to fix, which take the place of levels.</summary>
    private const int FirstLevel = 101;

    /// <summary>No holiday, on which wins bring presents too.</summary>
    private static readonly DateTime OrdinaryDay = new(2026, 3, 2, 12, 0, 0);

    public string Name => "torture-win";

    public string Help => "kills a game 100 times while it wins levels, buys boosters and fixes rooms; nothing may be lost or counted twice";

    public int Run(string[] args)
    {
        if (args is [var given]) return PlayForever(given);

        var folder = Directory.CreateTempSubdirectory("velvet-torture-").FullName;
        Begin(folder);
        var (random, right, between) = (new Random(), 0, 0);
        for (var kill = 1; kill <= Kills; kill++)
        {
            DoomedGame.Kill(Name, folder, TimeSpan.FromMilliseconds(random.NextDouble() * 60), random.Next(1, 2 * Moments + 1));
            if (Owes()) between++;
            var player = Load(folder);
            if (IsRight(player)) right++;
            else
                Console.Error.WriteLine($"Kill {kill}: level {player.match3Data.level} with {player.cointCount} coins, {player.gemCount} gems, {Boosters(player)} boosters and {StarsOf()} stars");
        }
        var wins = Load(folder).match3Data.level - FirstLevel;
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"{right} of {Kills} restarts found what was won and bought, to the coin.");
        Console.WriteLine($"{wins} levels were won; {between} kills came between a win and its pay.");
        return right == Kills ? 0 : 1;
    }

    private static bool IsRight(PlayerData player)
    {
        var wins = player.match3Data.level - FirstLevel;
        var rooms = player.mainLevel - player.match3Data.level;
        return StarsOf() == wins * Stars && player.cointCount == wins * Bonus + rooms * RoomBonus
            && player.gemCount == FirstGems + (wins + rooms) * BonusPopup.GemsOfWin - Boosters(player) * BoosterPrice;
    }

    /// <summary>A win was noted and not yet paid when the game was killed; its next start pays it.</summary>
    private static bool Owes() => PlainJson.Read<PlayerData>(Files.ReadText(PlayerData.GetFilePath())!)!.owedCoins > 0;

    /// <summary>They lie in a file of their own.</summary>
    private static int StarsOf() => UserModel.Current!.StarInfo.Star;

    private static int Boosters(PlayerData player) => player.match3Data.headStartBoosterCounts.Sum();

    private static void Begin(string folder)
    {
        var player = Load(folder);
        (player.cointCount, player.gemCount, player.mainLevel, player.match3Data.level) = (0, FirstGems, FirstLevel, FirstLevel);
        Array.Clear(player.match3Data.headStartBoosterCounts);
        Model.Instance.Save();
    }

    private static PlayerData Load(string folder)
    {
        World.Begin();
        WallClock.Set(OrdinaryDay, 1);
        DoomedGame.Load(folder);
        GameManager_N.Instance!.InitUser();
        return PlayerData.current!;
    }

    /// <summary>Plays the end of one level after the other, with the popups that players see.</summary>
    private static int PlayForever(string folder)
    {
        var player = Load(folder);
        Ui.Texts.Load();
        _ = new SceneObject("Camera", new Transform { Position = new(0, 0, -50) }) { new Camera() };
        LevelEngines.Current = new Level();
        while (true)
        {
            Console.WriteLine("A level ends");
            var complete = Open<PopupGameComplete>(PopupType.PopupGameComplete);
            while (complete != null) World.Step();
            Console.WriteLine("Its finale is over");
            GameManager_N.Instance!.PayStars();
            var win = Open<PopupGameWin>(PopupType.PopupGameWin);
            win.SetBonusCoin(Bonus);
            while (player.owedCoins > 0)
            {
                win.OnPressContinue();
                World.Step();
            }
            Console.WriteLine("It is paid");
            while (win != null) World.Step();
            // What was bought before makes room for another one.
            var boosters = player.match3Data.headStartBoosterCounts;
            (boosters[0], boosters[1]) = (0, boosters[0] + boosters[1]);
            // Each board offers its levels in its own way; boosters are bought in this one.
            PopupSystem.Instance!.CloseAllPopupsImmediately();
            Open<PopupGameStart>(PopupType.PopupGameStart).OnBoosterPressed(0);
            Console.WriteLine("A booster is bought");
            PopupSystem.Instance!.CloseAllPopupsImmediately();
            World.Step();
            var room = Open<PopupMinigameResult>(PopupType.PopupMiniGameResult);
            room.Init(true, RoomBonus);
            FixingController.Pay(player);
            Console.WriteLine("A room is fixed");
            while (player.owedCoins > 0)
            {
                room.OnPressContinue();
                World.Step();
            }
            PopupSystem.Instance!.CloseAllPopupsImmediately();
            World.Step();
        }
    }

    private static T Open<T>(PopupType type) where T : PopupBase => PopupSystem.GetOpenBuilder().SetType(type).Open<T>()!;

    private sealed class Level : ILevelEngine
    {
        public IReadOnlyList<LevelGoal> Goals => [];
        public int WinBonus => Bonus;
        public int WinStars => Stars;
        public void AddMoves(int count) { }
        public bool TakeHeadStart(HeadStartBoosterType type) => false;
    }
}
