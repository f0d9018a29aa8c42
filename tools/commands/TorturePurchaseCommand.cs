/*
 * Kills a game that keeps buying gems and checks that its purchases were credited once. With one
 * argument, Run plays the buyer in that folder until it is killed; otherwise it judges, and keeps
 * one folder for all kills, so that purchases pile up. After a kill it restarts the game, sorts
 * what the store still holds as pending, opens the store so that this can be settled, and then
 * compares purchases, gems and pending ones.
 */
using System.IO;
using Velvet.Shop;
using Velvet.Tools.Torture;

namespace Velvet.Tools.Commands;

/// <summary>Proves that no crash takes money or gives too much: a game that buys gems without end is killed again and again.</summary>
public sealed class TorturePurchaseCommand : ICommand
{
    private const int Kills = 100;
    private const int LongestLife = 120;

    private const string SixtyGems = "bundle_1";
    private const int Gems = 60;

    public string Name => "torture-purchase";

    public string Help => "kills a game 100 times while it buys gems; after every kill each purchase must have been credited once";

    public int Run(string[] args)
    {
        if (args is [var given]) return BuyForever(given);

        var folder = Directory.CreateTempSubdirectory("velvet-torture-").FullName;
        var (random, right, unpaid, untold) = (new Random(), 0, 0, 0);
        for (var kill = 0; kill < Kills; kill++)
        {
            var told = DoomedGame.Kill(Name, folder, TimeSpan.FromMilliseconds(random.NextDouble() * LongestLife));
            Begin(folder);
            // Taken before the store opens, because Pending reads the preferences anew at each use
            // and must have nothing left afterwards.
            var paid = Pending;
            foreach (var purchase in paid)
            {
                // Pending but already credited means that the kill came after the save and before
                // the receipt; pending and not credited means that it came before the save.
                if (PlayerData.current!.creditedPurchases.Contains(purchase)) untold++;
                else unpaid++;
            }
            DoomedGame.OpenStore();
            var credited = PlayerData.current!.creditedPurchases;
            // Purchases that were told or paid must be in the list, and none twice. Three
            // purchases must make 3 * 60 = 180 gems, so a lost or doubled credit shows even if the
            // list looks right.
            if (told.Concat(paid).All(credited.Contains) && credited.Distinct().Count() == credited.Length
                && PlayerData.current.gemCount == Gems * credited.Length && Pending.Length == 0) right++;
            else Console.Error.WriteLine($"Kill {kill + 1}: {PlayerData.current.gemCount} gems for {credited.Length} purchases, {Pending.Length} pending");
        }
        Console.WriteLine($"{right} of {Kills} restarts had credited each purchase once, {PlayerData.current!.creditedPurchases.Length} in all.");
        Console.WriteLine($"{unpaid} kills came between payment and save, {untold} between save and receipt.");
        Directory.Delete(folder, recursive: true);
        return right == Kills ? 0 : 1;
    }

    /// <summary>What the store has been paid for and has not heard to be credited.</summary>
    private static string[] Pending => Preferences.GetText("store_pending").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static int BuyForever(string folder)
    {
        Begin(folder);
        DoomedGame.OpenStore();
        Console.WriteLine("playing");
        while (true)
        {
            // The transaction is printed when the purchase reports success; the judge then holds
            // the game to it, however soon the kill follows.
            IAPManager.Instance!.PurchaseButtonClick(SixtyGems, static (product, _) => Console.WriteLine(product.Transaction), null);
            World.Step();
        }
    }

    /// <summary>A new run of the game with what was saved.</summary>
    private static void Begin(string folder)
    {
        World.Begin();
        DoomedGame.Load(folder);
    }
}
