/*
 * Asks for a rating and decides what follows from it. Register makes the popup known to the popup
 * system and to the home events, whose greeting condition picks the levels at which it may ask.
 * Build makes five star buttons: the last calls Rate5Stars, which marks the player as having
 * rated, and the others call Rate14Stars, which only closes.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>Asks how the player likes the game. Who gives five stars is led to where it can be said aloud, or thanked where there is no such page.</summary>
public sealed class PopupRating : CardPopup
{
    private const int Stars = 5;
    private const string Page = "storePage";

    /// <summary>The level before which the player was last asked.</summary>
    private const string AskedAt = "rating_level";

    public required Icon[] Lights { get; init; }

    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupRating, Build);
        // The greeting fits levels that end in 3, such as 3, 13 and 23, while the player has not
        // rated. Once Come has stored 13, the condition stays false at that level and is next met
        // at 23.
        HomeEvent.Add(new HomeEvent(PopupType.PopupRating)
        {
            IsRunning = static player => !player.appRated,
            Greeting = new(47, static player => !player.appRated && player.match3Data.level % 10 == 3 && Preferences.GetInt(AskedAt) != player.match3Data.level)
            {
                Come = static player => Preferences.SetInt(AskedAt, player.match3Data.level),
            },
        });
    }

    public override void Show()
    {
        base.Show();
        // The last value rises with the index, from 0.2 for the first star to 0.2 + 0.08 * 4 =
        // 0.52 for the fifth, which staggers them.
        foreach (var (i, light) in Lights.Index()) PopupAnimationUtility.AnimateScale(light.Rect, Ease.OutBack, 0, 1, 0.3f, 0.2f + 0.08f * i);
    }

    /// <summary>
    /// Leaves appRated false, so the question can return ten levels later.
    /// </summary>
    public void Rate14Stars() => CloseInternal();

    public void Rate5Stars()
    {
        // Checked before anything else, so a touch while the popup may not close neither marks the
        // player nor opens the page.
        if (!CanClose()) return;
        if (PlayerData.current is { } player) player.appRated = true;
        // Saved before the page opens, since that may take the player out of the game.
        Model.Instance.Save();
        if (Settings.Has(Page)) PageLink.Open(Page);
        else PopupUtility.OpenPopupLiteMessage(Texts.Of("reward.thanks"));
        CloseInternal();
    }

    private static SceneObject Build()
    {
        var stars = new SceneObject("Stars", new RectTransform()) { new Row { Spacing = 6 } };
        var popup = new PopupRating
        {
            Card = new(),
            Lights = [.. Enumerable.Range(0, Stars).Select(static _ => new Icon("Light", "icons/star", new RectTransform().Fill()))],
        };
        foreach (var (i, light) in popup.Lights.Index())
        {
            var star = new Button();
            star.Clicked.Add(i == Stars - 1 ? popup.Rate5Stars : popup.Rate14Stars);
            stars.Add(new SceneObject($"{i + 1} stars", At(0, 0, 154, 160)) { new Hitbox(), star, new TouchFeel(), light });
        }
        return new PopupWindow("PopupRating", width: 940)
        {
            Above = { new Aura("Light", 0, 40), new Friend("Star", "brick4_0", At(0, 150, 220, 220)) },
            TitleKey = "rating.title",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside = { popup, popup.Card, stars, new Caption("Words", TextLook.Heading, new()) { Key = "rating.text" } },
        };
    }
}
