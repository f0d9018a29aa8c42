/*
 * Spends stars and coins on tasks and looks in a child process, and checks after each kill that
 * what is left fits what is owned. Play goes through Works in a circle and says just the step's
 * name. FindFault needs no earlier stock: it loads the folder, adds up the price of everything
 * begun, finished or owned, and subtracts that from the amounts a player starts with. A folder
 * lasts for one house and is deleted when that is finished or a fault is found.
 */
using System.IO;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Tools.Torture;

/// <summary>The house on the hill: stars and coins are spent for its tasks and looks, and refunded.</summary>
internal sealed class MapTorment() : Torment("map", 120)
{
    /// <summary>
    /// FindFault computes from these two amounts, so Load must give a new player exactly as much.
    /// </summary>
    private const int FirstStars = 10_000;
    private const int FirstCoins = 1_000_000;

    /// <summary>Stars that come back for tasks that have become cheaper, once in a house.</summary>
    private const int Refund = 7;

    /// <summary>In their order. Each is one save, or nothing while there is nothing to do.</summary>
    private static readonly (string Step, Action<UserModel> Do)[] Works =
    [
        ("begins a task", static user =>
        {
            // Find tries to begin the active tasks in turn and stops at the first that succeeds,
            // so at most one is begun.
            if (user.GetTasks(TaskStatus.Active).Find(id => Builders.Begin(user, TaskConfig.Current.GetItem(id)!)) is { } begun) Builders.MarkSeen(user, begun);
        }),
        ("hurries a task", static user =>
        {
            foreach (var id in user.GetTasks(TaskStatus.Build))
                MapDues.Buy(user, HurryPrice(TaskConfig.Current.GetItem(id)!), UseCashSourceType.BuildingSpeedUp, "build", id);
        }),
        ("buys a look", static user =>
        {
            // Takes the first look not owned yet, in the order of Looks; when all are owned,
            // nothing happens.
            if (Looks.FirstOrDefault(look => !user.GetSkinStatus(look.id).IsOwnSkin(look.index)) is { } look)
                MapDues.Buy(user, look.coinCost, UseCashSourceType.ChangeSkin, "look", look.GetKey());
        }),
        ("takes stars back", TaskUpdateShow.TakeStars),
    ];

    /// <summary>
    /// Totals of closed houses. One that is still going on when the run ends is not in them.
    /// </summary>
    private int houses, stars, coins;

    protected override int Steps => Works.Length;
    protected override int LongestStep => 40;
    protected override string Sums => $"{houses} houses were finished; {stars} stars and {coins} coins were spent.";

    private static IEnumerable<SkinItem> Looks => SkinConfig.Current.GetItemKeys().SelectMany(SkinConfig.Current.GetItems);

    protected override void Play(string folder, Action<string> say)
    {
        var user = Load(folder);
        while (true)
            foreach (var (step, work) in Works)
            {
                say(step);
                work(user);
            }
    }

    protected override string? FindFault(string folder, string[] said)
    {
        var user = Load(folder);
        // The refund counts as received once starNum is 0. With 12 stars spent and the refund
        // taken, 10,000 + 7 - 12 = 9,995 must be left; before it is taken, 9,988.
        var (starsLeft, coinsLeft) = (FirstStars + (TaskUpdateShow.starNum == 0 ? Refund : 0) - StarsSpent(user), FirstCoins - CoinsSpent(user));
        var fault = (user.StarInfo.Star, user.Cash) == (starsLeft, coinsLeft) ? null
            : $"{user.StarInfo.Star} stars in place of {starsLeft}, {user.Cash} coins in place of {coinsLeft}, {user.GetTasks(TaskStatus.Finish).Count} tasks done";
        var isFinished = user.GetTasks(TaskStatus.Finish).Count == TaskConfig.Current.items.Count;
        if (fault is null && !isFinished) return null;
        (houses, stars, coins) = (houses + 1, stars + StarsSpent(user), coins + CoinsSpent(user));
        // The next house belongs to a new player.
        Directory.Delete(folder, recursive: true);
        // After a fault the folder is gone too, so the same fault is not reported again at the
        // next kill.
        return fault;
    }

    /// <summary>
    /// Stars are due when a task is begun, so those still being built count here, while CoinsSpent
    /// counts the hurry price for finished ones only.
    /// </summary>
    private static int StarsSpent(UserModel user) => user.GetTasks(TaskStatus.Build, TaskStatus.Finish).Sum(id => user.GetTaskInfo(id).starNum);

    /// <summary>Every task that takes time is hurried, and every look that costs something is bought.</summary>
    private static int CoinsSpent(UserModel user) =>
        user.GetTasks(TaskStatus.Finish).Sum(static id => HurryPrice(TaskConfig.Current.GetItem(id)!))
        + Looks.Where(look => user.GetSkinStatus(look.id).IsOwnSkin(look.index)).Sum(static look => look.coinCost);

    /// <summary>
    /// A task without building time costs nothing to hurry.
    /// </summary>
    private static int HurryPrice(TaskItem task) => task.buildTime > 0 ? CommonConfig.GetBuildTimeCost(task.buildTime) : 0;

    private static UserModel Load(string folder)
    {
        World.Begin();
        DoomedGame.Load(folder);
        GameConfig.Instance!.LoadAtOnce();
        GameManager_N.Instance!.InitUser();
        var user = UserModel.Current!;
        // More coins than a fresh player has mean that this one was set up before. The prices of a
        // house must therefore leave more than FirstCoins of the million, or the player would be
        // given everything again.
        if (PlayerData.current!.cointCount > PlayerData.FirstCoins) return user;
        (PlayerData.current.cointCount, user.StarInfo.Base, TaskUpdateShow.starNum) = (FirstCoins, FirstStars, Refund);
        PlayerFiles.Save();
        return user;
    }
}
