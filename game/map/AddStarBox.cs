using System.Runtime.CompilerServices;
using Popup;
using Velvet.Adverts;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>Tells when the next stars come, and leads there.</summary>
public sealed class AddStarBox : PopupPanel
{
    private const int FreeCoins = 200;

    /// <summary>The advert has been watched: its coins are given once.</summary>
    private bool isWatched;

    public required Caption Words { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<AddStarBox>("Popup/AddStarBox", PopupPanelType.AddStarBox, Build);

    /// <summary>Called when the counter of stars is touched. Nobody needs more of them once all is built.</summary>
    internal static void Open()
    {
        if (MapScreen.Current is not { IsFree: true }) return;
        if (UserModel.Current?.GetTasks(TaskStatus.Active, TaskStatus.Build) is []) PopupUtility.OpenPopupLiteMessage(Texts.Of("map.tasks.end"));
        else PopupPanelManager.Show<AddStarBox>();
    }

    /// <summary>Names a place where stars can be had at once, or none. A later room fills it in.</summary>
    internal static Func<string?> Elsewhere { get; set; } = static () => null;

    /// <summary>Where the next stars are, for who has too few.</summary>
    public static string NextStars
    {
        get
        {
            if (Elsewhere() is { } place) return place;
            var next = WordsFor(PlayerData.GetLevel());
            return Texts.Of(next.Name, next.Arguments);
        }
    }

    /// <summary>Only the board of the house pays stars.</summary>
    public static bool BringsStars(int level) => LevelRoad.BoardOf(level) is LevelBoard.Grid;

    /// <summary>Says after how many wins the next stars come.</summary>
    public static TextKey WordsFor(int level)
    {
        var wins = 1;
        while (!BringsStars(level + wins - 1)) wins++;
        return wins == 1 ? "stars.text" : ("stars.later", wins);
    }

    public void OnLevelButtonClick()
    {
        Close(PopupPanelCloseType.OK);
        NextLevel.Offer();
    }

    public void OnFree200CoinsAdsClick()
    {
        if (isWatched) return;
        AdvertisementManager.Instance?.ShowAdFor(AdvertisementManager.ClaimOf(new($"{TrackGotSource.VideoAds}", (RewardType.CurrencyCoin, FreeCoins))), receipt =>
        {
            isWatched = true;
            Close(PopupPanelCloseType.OK);
            PopupPanelManager.Show<ClaimPromptBox>(new ClaimPromptBoxInfo([new(SysteItemType.Diamond, 0, receipt.Rewards[0].Count)]));
        });
    }

    public void OnClose() => Close();

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Words.Key = WordsFor(PlayerData.GetLevel());
    }

    private static SceneObject Build()
    {
        var box = new AddStarBox { Words = new("Words", TextLook.Heading, At(0, 0, 700, 130)) };
        var window = new PopupWindow("AddStarBox", width: 860)
        {
            TitleKey = "stars.title",
            CloseButton = { Clicked = { box.OnClose } },
            Inside =
            {
                box,
                new Icon("Star", "icons/star", At(0, 0, 240, 240)),
                box.Words,
                new PushButton("Play", ButtonLook.Large(Tint.Green), At(0, 0, 560, 180))
                {
                    Key = "button.play",
                    Clicked = { box.OnLevelButtonClick },
                },
            },
        };
        window.AddLast(new PushButton("Free coins", ButtonLook.Advert, At(0, 0, 560, 138))
        {
            Icon = "kit/advert",
            Text = $"+{FreeCoins}",
            Inside = { new Icon("Coin", "icons/coin", At(188, 4, 96, 96)) },
            Clicked = { box.OnFree200CoinsAdsClick },
        });
        return window;
    }
}
