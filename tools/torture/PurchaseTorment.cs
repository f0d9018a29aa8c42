/*
 * Buys the same bundle over and over in a child process, and checks after each kill that the
 * credited purchases, the gems and the store's pending list agree. Play says the number of
 * credited purchases before it asks the store and again before it waits for the credit. FindFault
 * loads the folder, lets the store deliver what is pending and compares with that number.
 */
using System.Globalization;
using Velvet.Shop;

namespace Velvet.Tools.Torture;

/// <summary>Gems for money: what was paid is credited, once.</summary>
internal sealed class PurchaseTorment() : Torment("purchases", 120)
{
    private const string SixtyGems = "bundle_1";
    private const int Gems = 60;

    /// <summary>
    /// Pending purchases found after a kill: unpaid were not credited yet, untold were credited but
    /// still pending.
    /// </summary>
    private int unpaid, untold;

    protected override int Steps => 2;
    protected override int LongestStep => 40;
    protected override string Sums =>
        $"{Credited.Length} purchases brought {PlayerData.current!.gemCount} gems; {unpaid} kills came between payment and save, {untold} between save and receipt.";

    private static string[] Credited => PlayerData.current!.creditedPurchases;

    /// <summary>What the store has been paid for and has not heard to be credited.</summary>
    private static string[] Pending => Preferences.GetText("store_pending").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    protected override void Play(string folder, Action<string> say)
    {
        Begin(folder);
        DoomedGame.OpenStore();
        while (true)
        {
            var count = Credited.Length;
            say($"asks the store: {count}");
            IAPManager.Instance!.PurchaseButtonClick(SixtyGems, null, null);
            say($"is paid: {count}");
            while (Credited.Length == count) World.Step();
        }
    }

    protected override string? FindFault(string folder, string[] said)
    {
        Begin(folder);
        // Has to come before OpenStore, whose delivery should empty the list.
        foreach (var purchase in Pending)
        {
            if (Credited.Contains(purchase)) untold++;
            else unpaid++;
        }
        DoomedGame.OpenStore();
        var before = int.Parse(said[^1].Split(": ")[1], CultureInfo.InvariantCulture);
        // After a line with 4, there may be 4 or 5 credited purchases, none twice; 5 of them
        // require 300 gems.
        return Credited.Length - before is 0 or 1 && Credited.Distinct().Count() == Credited.Length && PlayerData.current!.gemCount == Gems * Credited.Length && Pending.Length == 0
            ? null : $"{PlayerData.current!.gemCount} gems for {Credited.Length} purchases, {Pending.Length} pending";
    }

    private static void Begin(string folder)
    {
        World.Begin();
        DoomedGame.Load(folder);
    }
}
