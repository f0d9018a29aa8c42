/*
 * Keeps the table of packs that are sold in popups of their own, and the shop's entry, as events
 * for the home screen. The entries hold no time themselves: their callbacks ask the pack's utility
 * at each call whether it runs and how many seconds remain, so the table is built once and stays
 * valid. FullPrice stands apart from it and turns a written price into the one before the
 * discount.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Popup;
using Velvet.Home;

namespace Velvet.Shop;

/// <summary>A pack that is offered in a popup of its own.</summary>
/// <param name="Position">Its name in measuring.</param>
internal sealed partial record TimedOffer(PopupType Popup, string ProductId, string Position, [NamesText] string Title, OfferDecor Decor) : HomeEvent(Popup)
{
    /// <summary>
    /// In per cent of the full price: 50 makes FullPrice give twice the price.
    /// </summary>
    private const decimal DiscountPercent = 50;
    /// <summary>
    /// In seconds. The starter pack's reminder takes half of it off the remaining time: 50000
    /// seconds left give 6800, and the last twelve hours give less than zero.
    /// </summary>
    private const int Day = 86400;
    private const int LastLevelWithoutShop = 4;
    /// <summary>
    /// ButtonOf adds the pack's number to both: numbers 1 to 5 give places 6 to 10 and ranks 13 to
    /// 17. A new pack needs an unused number, or two buttons get the same place and rank.
    /// </summary>
    private const int LastPlaceAbove = 5, LastRankBefore = 12;

    /// <summary>Each greets by itself only once.</summary>
    public static readonly TimedOffer[] Packs =
    [
        new(PopupType.PopupChristmasSale, "christmas_pack", "christmas-pack", "offer.christmas", OfferDecor.Winter)
        {
            IsRunning = static _ => ChristmasPackUtility.Available(),
            Remaining = ChristmasPackUtility.GetRemainingTimeInSeconds,
            Button = ButtonOf(1, "Christmas pack", "daily/icon-pack-christmas"),
        },
        new(PopupType.PopupHalloween, "halloween_pack", "haloween", "offer.halloween", OfferDecor.Autumn)
        {
            IsRunning = static _ => HalloweenPackUtility.Available(),
            Remaining = HalloweenPackUtility.GetRemainingTimeInSeconds,
            Button = ButtonOf(2, "Halloween pack", "daily/icon-pack-halloween"),
        },
        new(PopupType.PopupWeeklyPack, "weekly_pack", "weekly-pack", "offer.weekly", OfferDecor.Weekend)
        {
            IsRunning = static _ => WeeklyPackUtility.Available(),
            Remaining = WeeklyPackUtility.GetRemainingTimeInSeconds,
            Button = ButtonOf(3, "Weekly pack", "daily/icon-pack-weekly"),
            Greeting = new(41, static _ => WeeklyPackUtility.AvailableToShow()) { Come = static player => player.dailyShowWeekly = true },
            HasClock = false,
        },
        new(PopupType.PopupMonthlyPack, "monthly_pack", "monthy-pack", "offer.monthly", OfferDecor.Gala)
        {
            IsRunning = static _ => MonthlyPackUtility.Available(),
            Remaining = MonthlyPackUtility.GetRemainingTimeInSeconds,
            Button = ButtonOf(4, "Monthly pack", "daily/icon-pack-monthly"),
            Greeting = new(42, static _ => MonthlyPackUtility.AvailableToShow()) { Come = static player => player.dailyShowMonthly = true },
        },
        new(PopupType.PopupStarterPack, "starter_pack_1", "starter-pack", "offer.starter", OfferDecor.Party)
        {
            IsRunning = static _ => StarterPackUtility.Available(),
            Remaining = static () => StarterPackUtility.GetRemainingTimeInSeconds(),
            Button = ButtonOf(5, "Starter pack", "daily/icon-pack-starter"),
            Greeting = new(40, static _ => StarterPackUtility.AvailableToShow()) { Come = static player => player.dailyShowStarter = true },
            Reminder = new("reminder.starter", static () => StarterPackUtility.GetRemainingTimeInSeconds() - Day / 2),
            HasClock = false,
            EndsAdverts = false,
        },
    ];

    /// <summary>
    /// The comparison is strict: a player at level 4 has no shop yet, one at level 5 has it.
    /// </summary>
    public static readonly HomeEvent Shop = new(PopupType.PopupShop)
    {
        IsRunning = static player => player.match3Data.level > LastLevelWithoutShop,
        Button = new("Shop", IsLeft: false, Place: 0, Rank: 10, "daily/icon-shop"),
    };

    /// <summary>Its popup shows how long it lasts.</summary>
    public bool HasClock { get; init; } = true;

    /// <summary>Who buys it sees no more adverts that nobody asked for.</summary>
    public bool EndsAdverts { get; init; } = true;

    /// <summary>What it would cost without the discount, written like its price; a price without a number stays as it is.</summary>
    public static string FullPrice(string price, decimal discountPercent = DiscountPercent)
    {
        if (Number().Match(price) is not { Success: true } number) return price;
        // Some countries write no cents, others a comma before them.
        var cents = number.Groups["cents"].Value;
        // The price is what is left after the discount, so it is divided by that share: 4.99 / 50
        // * 100 is 9.98. The discount has to stay below 100, since decimal division by zero
        // throws.
        var full = decimal.Parse(number.Value.Replace(',', '.'), CultureInfo.InvariantCulture) / (100 - discountPercent) * 100;
        // The separator counts in the length, so ",99" gives two decimals. Without cents the
        // length is 0, and Max keeps the format from becoming "F-1".
        var text = full.ToString("F" + int.Max(0, cents.Length - 1), CultureInfo.InvariantCulture);
        // Only the number is exchanged, so currency sign and spaces stay where they were: "4,99 €"
        // becomes "9,98 €".
        return price.Replace(number.Value, cents.StartsWith(',') ? text.Replace('.', ',') : text, StringComparison.Ordinal);
    }

    /// <summary>Packs come and go below all else, so that nothing else moves for them.</summary>
    private static HomeButton ButtonOf(int number, string name, [Names<Sprite>] string picture) =>
        new(name, IsLeft: false, LastPlaceAbove + number, LastRankBefore + number, picture);

    /// <summary>
    /// The group takes the separator along with the digits after it: ",99" in "4,99 €", and nothing
    /// in "500 ¥". FullPrice relies on this for both the comma and the number of decimals.
    /// </summary>
    [GeneratedRegex(@"[0-9]+(?<cents>[.,][0-9]+)?")]
    private static partial Regex Number();
}
