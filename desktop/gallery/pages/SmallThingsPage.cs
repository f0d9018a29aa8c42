/*
 * Shows the small parts of the interface side by side, at fixed places on one page. Build sets out
 * the buttons and badges for each tint itself and leaves the side buttons, booster cards, rewards
 * and packs to helpers. What changes at a touch, such as a count or the current pack, lives in
 * variables that the click handlers capture, so it lasts as long as the page does.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Packs of gems, round buttons with glyphs, side buttons with counts, badges, and rewards in rows.</summary>
[GalleryPage(PageGroup.Parts, "Small things", "icons/coin")]
internal static class SmallThingsPage
{
    /// <summary>
    /// Indexed by the number of a tint, so there must be a glyph for each value of Tint; a tint
    /// numbered 8 would be out of range.
    /// </summary>
    private static readonly string[] Glyphs = ["play", "pause", "retry", "info", "check", "plus", "minus", "back"];

    public static SceneObject Build(GalleryStage stage)
    {
        var page = new SceneObject("Small things", new RectTransform().Fill());
        foreach (var tint in Enum.GetValues<Tint>())
        {
            var number = (int)tint;
            var glyph = Glyphs[number];
            // Four to a row, 240 apart and centred on 0, with the next row 160 lower. Number 5
            // comes to x = 1 * 240 - 360 = -120 and y = 430 - 160 = 270.
            page.Add(new PushButton($"Round {tint}", ButtonLook.Round(tint), At(number % 4 * 240 - 360, 430 - number / 4 * 160, 110, 110))
            {
                Icon = "kit/glyph-" + glyph,
                Clicked = { () => stage.Say($"The sign \"{glyph}\"") },
            });
            page.Add(new Badge($"Badge {tint}", tint, At(number * 118 - 413, 110, 74, 74), $"{number + 1}"));
        }
        (string Name, string Icon)[] sides =
        [
            ("Daily", "icons/calendar"),
            ("Mail", "icons/envelope"),
            ("Trophies", "icons/trophy"),
            ("Friends", "icons/party"),
        ];
        // i goes in as an argument, so each button counts on from its own start, 0 to 3, and not
        // from a loop variable shared by all handlers.
        for (var i = 0; i < sides.Length; i++) page.Add(Side(sides[i].Name, sides[i].Icon, i * 240 - 360, i, stage));
        for (var i = 0; i < 3; i++) page.Add(Choice(i));
        page.Add(Rewards());
        page.Add(Packs());
        page.Add(new PushButton("Close", ButtonLook.Close, At(400, -400, 110, 110)) { Clicked = { () => stage.Say("Closed") } });
        return page;
    }

    /// <summary>Rewards in two rows: currencies above boosters.</summary>
    private static SceneObject Rewards()
    {
        var rewards = new RewardItemAligner();
        foreach (var (type, count) in new[] { (RewardType.CurrencyCoin, 200), (RewardType.IngameBoosterHammer, 1), (RewardType.StartBoosterBomb, 2) })
            rewards.Add(type, count);
        rewards.Align(300, 240);
        var place = new SceneObject("Rewards", At(0, -660, 900, 220));
        // Align has placed the items for their full size. Scale and position shrink by the same
        // 0.42, so the gaps keep their proportion: a position of 300 becomes 126.
        foreach (var item in rewards.GetList())
        {
            item.LocalScale = new(0.42f, 0.42f, 1);
            item.AnchoredPosition *= 0.42f;
            place.Add(item.Owner);
        }
        return place;
    }

    /// <summary>Counts one more with each click.</summary>
    private static PushButton Side(string name, string icon, float x, int count, GalleryStage stage)
    {
        var button = new PushButton(name, ButtonLook.Side, At(x, -90, 150, 150)) { Icon = icon, Plate = name, Count = count };
        button.Clicked.Add(() =>
        {
            button.Count = ++count;
            stage.Say($"{name}: {count}");
        });
        return button;
    }

    /// <summary>Glows while it is chosen.</summary>
    private static BoosterCard Choice(int number)
    {
        // number has to be 0, 1 or 2, as it picks the icon; the counts that go with them are 2, 1
        // and 0.
        var card =
            new BoosterCard("Helper", new[] { "icons/hammer", "icons/magnet", "icons/wand" }[number], At(number * 270 - 380, -400, 220, 230), 2 - number);
        card.Clicked.Add(() => card.IsChosen = !card.IsChosen);
        return card;
    }

    /// <summary>Gems for adverts: one that is taken, the one to take, and those after it. A touch takes it.</summary>
    private static SceneObject Packs()
    {
        var packs = Enumerable.Range(1, 4).Select(static i => new FreeGemAdsPack($"Pack {i}", At(0, 0, FreeGemAdsPack.Size, FreeGemAdsPack.Size))).ToArray();
        var taken = 1;
        // Goes through 1, 2, 3 and back to 0, where the first pack is the current one and none is
        // claimed.
        var button = new Button { Clicked = { () => Show(taken = (taken + 1) % packs.Length) } };
        var row = new SceneObject("Packs", At(0, 610, 900, FreeGemAdsPack.Size)) { new Row { Spacing = 30 }, new Hitbox(), button };
        foreach (var pack in packs) row.Add(pack);
        Show(taken);
        return row;

        // The parameter hides the variable of the same name outside. With 1, the first pack is
        // claimed, the second is current with the number 2, and the others come next with 3 and 4.
        void Show(int taken)
        {
            foreach (var (i, pack) in packs.Index())
            {
                if (i < taken) pack.SetAsClaimed();
                else if (i == taken) pack.SetAsCurrent(i + 1);
                else pack.SetAsNext(i + 1);
            }
        }
    }
}
