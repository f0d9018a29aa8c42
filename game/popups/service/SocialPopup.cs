using Popup;
using Yq.Tracker;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>Thanks with coins for the first visit to one of the game's pages: the player finds them on coming back.</summary>
public abstract class SocialPopup : CardPopup
{
    public const int Coins = 500;

    /// <summary>Seconds after which a page has opened beside the game, when the player did not leave it.</summary>
    private const float Patience = 1;

    private bool isLiked, leftApp;

    /// <summary>The name of its address in the settings.</summary>
    protected abstract string Page { get; }

    /// <summary>What measuring calls the coins, and the visit.</summary>
    protected abstract (string Source, string Event) Names { get; }

    /// <summary>The player has been thanked for this page; it is noted with the coins.</summary>
    protected abstract bool IsKnown { get; set; }

    public void ButtonPress()
    {
        if (isLiked || !CanClose() || !PageLink.Open(Page, Forget)) return;
        (isLiked, leftApp) = (true, false);
        CallLater(ThankWhoStayed, Patience);
    }

    protected override void OnPause(bool paused)
    {
        leftApp = true;
        if (!paused && isLiked) Thank();
    }

    protected static SceneObject Build(SocialPopup popup, string name, [NamesText] string title, [Names<Sprite>] string picture, [NamesText] string words)
    {
        return new PopupWindow(name, width: 900)
        {
            Above = { new Aura("Light", 0, 60), new Icon("Picture", picture, At(0, 170, 300, 300)) },
            TitleKey = title,
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup,
                popup.Card,
                new Caption("Words", TextLook.Heading, new()) { Key = (words, Coins) },
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("Go", ButtonLook.Large(Tint.Green), At(0, 0, 560, 170)) { Text = $"+{Coins}", Icon = "icons/coin", Clicked = { popup.ButtonPress } },
                },
            },
        };
    }

    /// <summary>No page has opened. The player may try again, and then its seconds are counted anew.</summary>
    private void Forget()
    {
        isLiked = false;
        CancelCalls(ThankWhoStayed);
    }

    private void ThankWhoStayed()
    {
        if (!leftApp) Thank();
    }

    private void Thank()
    {
        if (IsKnown || PlayerData.current is not { } player) return;
        IsKnown = true;
        var gift = new Pack(Names.Source, (RewardType.CurrencyCoin, Coins));
        gift.Credit(player);
        Model.Instance.Save();
        Tracker.LogEvent(Names.Event);
        PopupReward.OpenFor(this, gift);
    }
}
