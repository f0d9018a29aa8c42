/*
 * Lets the player pick or buy a look for the pieces. Build makes one row for each entry of
 * JewelPack.All, and a click on a row or its price ends in OnPackSelected, which either puts the
 * pack on or hands over to Unlock. Both write into the player's record and redraw the rows through
 * Refresh. Show remembers the look the popup opened with, and Close compares against it to decide
 * whether to save, track and dress a running level.
 */
using System.Runtime.CompilerServices;
using Popup;
using Yq.Tracker;

namespace Velvet.Levels;

/// <summary>Other looks for the pieces of the boards. One that is bought is chosen at once.</summary>
public sealed class PopupSelectJewel : CardPopup
{
    /// <summary>
    /// The look at opening time. Close measures the change against it, so going from "jp" to
    /// "fruit" and back counts as none.
    /// </summary>
    private string currentSelectedId = "";

    public required List<JewelUnlockView> jewelUnlockViews { get; init; }

    private static PlayerMatch3Data? Player => PlayerData.current?.match3Data;

    public override void Show()
    {
        base.Show();
        currentSelectedId = Player?.jewelPackId ?? "";
        Refresh();
    }

    public void OnPackSelected(int index)
    {
        // The index is the place in JewelPack.All, which the handlers in Build share with the
        // rows.
        var pack = JewelPack.All[index];
        if (PlayerData.current is not { match3Data: var match3 } player) return;
        if (!match3.unlockedJewelPackIds.Contains(pack.Id))
        {
            Unlock(player, pack);
            return;
        }
        match3.jewelPackId = pack.Id;
        Refresh();
    }

    /// <summary>A level that runs shows the new look at once.</summary>
    public override void Close(bool forceDestroying)
    {
        // Without a player the pattern fails, and the popup just closes.
        if (Player is { jewelPackId: var chosen } && chosen != currentSelectedId)
        {
            Model.Instance.Save();
            Tracker.LogEvent("jewel_pack_selected_" + chosen);
            LevelEngines.Current?.DressPieces();
            currentSelectedId = chosen;
        }
        base.Close(forceDestroying);
    }

    private void Unlock(PlayerData player, JewelPack pack)
    {
        // Having exactly the price is enough: 120 gems buy "fruit", while 119 open the shop above
        // this popup and leave the record untouched.
        if (player.gemCount < pack.UnlockGemCost)
        {
            PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).SetCurrentPopupBehaviour(CurrentPopupBehaviour.KeepShowing).Open();
            return;
        }
        AudioManager.Play_SFX(AudioClipId.Purchased);
        // Pack and price in one save.
        player.match3Data.jewelPackId = pack.Id;
        player.match3Data.unlockedJewelPackIds = [.. player.match3Data.unlockedJewelPackIds, pack.Id];
        player.AddGem(-pack.UnlockGemCost, "unlock-jewel");
        Tracker.LogEvent("jewel_pack_unlock_" + pack.Id);
        Refresh();
    }

    private void Refresh()
    {
        // Zip pairs packs and rows by position, so the views must keep the order of JewelPack.All.
        // Without a player each row shows as locked and unchosen.
        foreach (var (pack, view) in JewelPack.All.Zip(jewelUnlockViews))
        {
            view.SetUnlocked(Player?.unlockedJewelPackIds.Contains(pack.Id) is true);
            view.SetSelected(Player?.jewelPackId == pack.Id);
        }
    }

    [ModuleInitializer]
    internal static void Register()
    {
        // Both popup types share one builder and so look and act alike.
        foreach (var type in (PopupType[])[PopupType.PopupSelectJewel, PopupType.PopupSelectJewelnotplay]) PopupSystem.Register(type, Build);
    }

    private static SceneObject Build()
    {
        var popup = new PopupSelectJewel { Card = new(), jewelUnlockViews = [.. JewelPack.All.Select(static pack => new JewelUnlockView(pack))] };
        var window = new PopupWindow("PopupSelectJewel", width: 940)
        {
            TitleKey = "settings.pieces",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside = { popup, popup.Card },
        };
        // Each turn of the loop has its own i, so a handler keeps the index of its row.
        foreach (var (i, view) in popup.jewelUnlockViews.Index())
        {
            view.Clicked.Add(() => popup.OnPackSelected(i));
            view.UnlockEvent.Add(() => popup.OnPackSelected(i));
            window.Add(view);
        }
        window.Add(new PushButton("Choose", ButtonLook.Large(Tint.Green), RectTransform.At(0, 0, 560, 178))
        {
            Key = "button.ok",
            Clicked = { popup.CloseInternal },
        });
        return window;
    }
}
