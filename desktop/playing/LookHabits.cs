using Velvet.HomeMap;

namespace Velvet.Desktop.Playing;

/// <summary>How the automatic player gives things of the house another look, for coins that she can spare.</summary>
internal static class LookHabits
{
    private static readonly Habit Buy = new("click SkinCustomizePanel/Buy"), Cancel = new("click SkinCustomizePanel/Cancel");

    /// <summary>What is done in the panel that comes when a thing is held; none while it isn't there.</summary>
    public static IEnumerable<Habit>? Choosing
    {
        get
        {
            if (World.First<SkinCustomizePanel>() is not { IsShow: true, Entry: SkinCustomizePanelEntry.LongPress } panel) return null;
            if (Affordable.FirstOrDefault(look => look.id == panel.Thing) is not { } look) return [Cancel];
            return [panel.HasTried ? Buy : Habit.Of($"click SkinCustomizePanel/{look.index}")];
        }
    }

    /// <summary>What the dearest look costs that she can pay for; none when she cannot pay for any.</summary>
    public static int? GreatestCost => Affordable.LastOrDefault()?.coinCost;

    /// <summary>While there are clothes to buy, half of her coins are kept for them.</summary>
    private static int Budget => PlayerData.current is { } player ? player.cointCount / (PlayerHabits.HasClothesToBuy ? 2 : 1) : 0;

    /// <summary>All looks that she could have for her coins, the cheapest first, of things that have had their first one. What visitors leave is not sold.</summary>
    private static IEnumerable<SkinItem> Affordable
    {
        get
        {
            if (UserModel.Current is not { } user) return [];
            var (looks, budget) = (SkinConfig.Current, Budget);
            return looks.GetItemKeys()
                .Where(thing => looks.CanEdit(thing) && looks.IsActive(thing, user) && !user.GetSkinStatus(thing).IsInitFree())
                .SelectMany(looks.GetItems)
                .Where(look => look.coinCost <= budget && !look.CanUnlockByVisit() && !user.GetSkinStatus(look.id).IsOwnSkin(look.index))
                .OrderBy(static look => look.coinCost);
        }
    }

    /// <summary>What the coins are enough for: on this map the things to hold, otherwise the way to the other one.</summary>
    public static IEnumerable<Habit> Next(MapScreen map, IEnumerable<Habit> sail)
    {
        var (here, elsewhere) = (new List<Habit>(), false);
        foreach (var look in Affordable)
        {
            if (map.Find(look.id) is null) elsewhere = true;
            else here.Add(Habit.Of($"hold {look.id}"));
        }
        return here.Count == 0 && elsewhere ? sail : here;
    }
}
