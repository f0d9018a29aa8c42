/*
 * Kills a running game again and again and checks that its stars and coins still add up. With one
 * argument, Run takes it as a save folder and lets PlayForever pay, hurry and buy there until the
 * process is killed; otherwise it is the judge, which hands its own name and a folder to
 * DoomedGame.Kill. The two share nothing but that folder. After a kill the judge looks for open
 * dues in the saved file, restarts the game with Load, and compares what is left with what the
 * begun tasks and owned looks must have cost.
 */
using System.IO;
using Velvet.HomeMap;
using Velvet.Sessions;
using Velvet.Tools.Torture;

namespace Velvet.Tools.Commands;

/// <summary>Proves that stars and coins are spent for tasks and looks, and refunded, wherever the game is killed.</summary>
public sealed class TortureMapCommand : ICommand
{
    private const int Kills = 100;
    private const int FirstStars = 10_000;
    private const int FirstCoins = 1_000_000;

    /// <summary>Stars that come back for tasks that have become cheaper, once in a house.</summary>
    private const int Refund = 7;

    public string Name => "torture-map";

    public string Help => "kills a game 100 times while it builds the house on the hill and chooses looks; no star, coin or look may be lost or counted twice";

    public int Run(string[] args)
    {
        if (args is [var given]) return PlayForever(given);

        var (random, right, between, houses) = (new Random(), 0, 0, 0);
        var folder = "";
        for (var kill = 1; kill <= Kills; kill++)
        {
            if (folder.Length == 0) folder = Begin();
            // The upper bound is left out, so the last number runs from 1 to 11; with the random
            // delay of less than 40 ms, the kills are spread over different steps.
            DoomedGame.Kill(Name, folder, TimeSpan.FromMilliseconds(random.NextDouble() * 40), random.Next(1, 12));
            // This has to come before Load, so that the file is read as the kill left it and not
            // after a new game has worked on it.
            if (Owes(folder)) between++;
            var user = Load(folder);
            if (IsRight(user)) right++;
            else Console.Error.WriteLine($"Kill {kill}: {Tell(user)}");
            // An unfinished house stays in its folder, so the next kill meets it further on. A
            // finished one is deleted, and the next round begins another.
            if (user.GetTasks(TaskStatus.Finish).Count < TaskConfig.Current.items.Count) continue;
            Directory.Delete(folder, recursive: true);
            (folder, houses) = ("", houses + 1);
        }
        if (folder.Length > 0) Directory.Delete(folder, recursive: true);
        Console.WriteLine($"{right} of {Kills} restarts found every star, coin and look.");
        Console.WriteLine($"{houses} houses were finished; {between} kills came between a price and what it paid for.");
        return right == Kills ? 0 : 1;
    }

    /// <summary>
    /// With the refund taken and tasks for 3 and 2 stars begun, 10,000 + 7 - 5 = 10,002 stars must
    /// be left. While starNum is not yet 0, the 7 are not expected.
    /// </summary>
    private static bool IsRight(UserModel user) => user.StarInfo.Star == StarsOf(user) && user.Cash == CoinsOf(user);

    private static string Tell(UserModel user) =>
        $"{user.StarInfo.Star} stars in place of {StarsOf(user)}, {user.Cash} coins in place of {CoinsOf(user)}, {user.GetTasks(TaskStatus.Finish).Count} tasks done";

    /// <summary>What is left after all tasks that were begun.</summary>
    private static int StarsOf(UserModel user) =>
        FirstStars + (TaskUpdateShow.starNum == 0 ? Refund : 0) - user.GetTasks(TaskStatus.Build, TaskStatus.Finish).Sum(id => user.GetTaskInfo(id).starNum);

    /// <summary>Every task that takes time is hurried, and every look that costs something is bought.</summary>
    private static int CoinsOf(UserModel user)
    {
        // Hurrying is what finishes a task here, so tasks still in Build have cost stars but no
        // coins yet. Finished tasks with hurry prices of 30 and 0 and an owned look for 200 leave
        // 1,000,000 - 230 = 999,770.
        var hurried = user.GetTasks(TaskStatus.Finish).Select(static id => TaskConfig.Current.GetItem(id)!).Sum(HurryPrice);
        var looks = SkinConfig.Current.GetItemKeys().SelectMany(SkinConfig.Current.GetItems).Where(look => user.GetSkinStatus(look.id).IsOwnSkin(look.index));
        return FirstCoins - hurried - looks.Sum(static look => look.coinCost);
    }

    private static int HurryPrice(TaskItem task) => task.buildTime > 0 ? CommonConfig.GetBuildTimeCost(task.buildTime) : 0;

    /// <summary>Something was paid and not yet built when the game was killed.</summary>
    private static bool Owes(string folder) => File.ReadAllText(folder + "/dataplayerdata.txt").Contains("\"mapDues\":[\"", StringComparison.Ordinal);

    private static string Begin()
    {
        var folder = Directory.CreateTempSubdirectory("velvet-torture-").FullName;
        var user = Load(folder);
        // Stars belong to the user and coins to PlayerData, hence the two saves below. The game to
        // be killed is another process and knows these amounts only from the folder.
        user.StarInfo.Base = FirstStars;
        TaskUpdateShow.starNum = Refund;
        PlayerData.current!.cointCount = FirstCoins;
        Model.Instance.Save();
        UserFile.Write(user);
        return folder;
    }

    private static UserModel Load(string folder)
    {
        // The judge calls this again after a kill, in the same process, so the world is begun anew
        // before the folder is read. InitUser comes last, and only then is Current taken.
        World.Begin();
        DoomedGame.Load(folder);
        GameConfig.Instance!.LoadAtOnce();
        GameManager_N.Instance!.InitUser();
        return UserModel.Current!;
    }

    /// <summary>Pays, hurries and chooses, one after the other, as fast as it can.</summary>
    private static int PlayForever(string folder)
    {
        var user = Load(folder);
        while (true)
        {
            Console.WriteLine("A task begins");
            // Find is used for its side effect: it tries to begin one active task after the other
            // and stops at the first that succeeds. If none can begin, nothing is marked.
            if (user.GetTasks(TaskStatus.Active).Find(id => Builders.Begin(user, TaskConfig.Current.GetItem(id)!)) is { } begun) Builders.MarkSeen(user, begun);
            Console.WriteLine("A task is hurried");
            foreach (var id in user.GetTasks(TaskStatus.Build))
                MapDues.Buy(user, HurryPrice(TaskConfig.Current.GetItem(id)!), UseCashSourceType.BuildingSpeedUp, "build", id);
            Console.WriteLine("A look is bought");
            // Once all looks are owned this finds null and buys nothing, and the loop goes on
            // until the kill.
            if (SkinConfig.Current.GetItemKeys()
                .SelectMany(SkinConfig.Current.GetItems).FirstOrDefault(look => !user.GetSkinStatus(look.id).IsOwnSkin(look.index)) is { } look)
                MapDues.Buy(user, look.coinCost, UseCashSourceType.ChangeSkin, "look", look.GetKey());
            // This is asked for in all rounds, though the sum allows for the refund once; paid
            // twice, it would show as 7 stars too many.
            Console.WriteLine("Stars come back");
            TaskUpdateShow.TakeStars(user);
        }
    }
}
