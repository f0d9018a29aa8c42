/*
 * Offers to carry on with a level, for gold or for nothing. Open holds the level still, fills in
 * the player's gold and the price and lets presses through. Then either Continue or EndGame closes
 * the offer: both check onclick and lower it, so one opening has a single outcome. Continue pays,
 * waits for the banner to move away and passes the level to MissionManager; EndGame leads to the
 * lost game popup, or ends a rehearsal.
 */
using System.Globalization;
using gemRound;
using Popup;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>Offers to go on with a level for gold. The first stages ask nothing for it.</summary>
public sealed class GameContinuePop : BackClickPop
{
    /// <summary>
    /// Inclusive: stage 20 is still free, stage 21 is the first that costs gold.
    /// </summary>
    private const int LastFreeStage = 20;

    private readonly HeldLevel level = new();

    /// <summary>What is given: 0 to 2 bring pieces along.</summary>
    public int continueType { get; init; } = 2;
    public int continuePrice { get; init; } = 60;

    public required Banner_Pop Banner { get; init; }
    public required Label nowgold { get; init; }
    public required PushButton Price { get; init; }

    /// <summary>Whether a press is accepted.</summary>
    public bool onclick { get; private set; }

    private static GameData Data => GameManager.Instance.m_GameData;
    private static bool IsFree => MatchManager.Instance.m_StageIndex <= LastFreeStage;

    /// <summary>Hidden until it is opened.</summary>
    public static GameContinuePop New()
    {
        // Both exist before the popup because its required members take them and the tree below
        // holds the same objects; the click can be joined only once the popup is there.
        var (gold, price) = (TextLook.Number.NewLabel(align: Alignment.MiddleLeft), new PushButton("Continue", ButtonLook.Large(Tint.Green), At(0, 0, 640, 180)));
        var popup = new GameContinuePop { Banner = new(), nowgold = gold, Price = price };
        price.Clicked.Add(popup.Continue);
        _ = new SceneObject("Continue popup", new RectTransform().Fill())
        {
            popup,
            new Veil("Veil"),
            new PopupWindow("Window", width: 880)
            {
                TitleKey = "older.continue",
                Inside =
                {
                    popup.Banner,
                    new SceneObject("Pieces", At(0, 0, 700, 220))
                    {
                        new Sticker("Moves", Sticker.Gold, 150, At(-210, 0, 240, 200), "+5"),
                        new Icon("Bomb", "board/bomb-blue", At(40, 0, 170, 170)),
                        new Icon("Rainbow", "board/rainbow", At(250, 0, 170, 170)),
                    },
                    new SceneObject("Gold", At(0, 0, 420, 90))
                    {
                        new Icon("Coin", "icons/coin", At(-90, 0, 84, 84)),
                        new SceneObject("Number", At(70, 0, 220, 90)) { gold },
                    },
                    price,
                    new PushButton("End", ButtonLook.Small(Tint.Orange), At(0, 0, 420, 120)) { Key = "older.end", Clicked = { popup.EndGame } },
                },
            },
        };
        popup.Owner.Active = false;
        return popup;
    }

    public void Open()
    {
        // Does something only while the match is being played, and a second call before HandOver
        // changes nothing.
        level.Hold();
        onclick = true;
        nowgold.Text = Data.MyGold.ToString(CultureInfo.InvariantCulture);
        if (IsFree) Price.Key = "older.free";
        else (Price.Icon, Price.Text) = ("icons/coin", continuePrice.ToString(CultureInfo.InvariantCulture));
        Owner.Active = true;
        Banner.Popup_pop();
    }

    public void Continue()
    {
        if (!onclick) return;
        SoundManager.PlayEffect("buy", false, 1);
        // With 59 gold and a price of 60 the shop opens instead. onclick stays up on this way out,
        // so the offer can be pressed again afterwards.
        if (!IsFree && Data.MyGold < continuePrice)
        {
            PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open();
            return;
        }
        // Lowered before the banner starts to move; otherwise a second press during the move could
        // pay twice, or end a level already paid for.
        onclick = false;
        // The assignment yields the new balance, so memory and storage get the same number: 100
        // gold at a price of 60 leaves 40 in both.
        if (!IsFree) SecurityPlayerPrefs.SetInt("MyGold", Data.MyGold -= continuePrice);
        Banner.MoveToBottom(() =>
        {
            Owner.Active = false;
            level.HandOver();
            MissionManager.Instance.ContinueBonus(continueType);
        });
    }

    public void EndGame()
    {
        if (!onclick) return;
        onclick = false;
        SoundManager.PlayEffect("buy", false, 1);
        level.HandOver();
        Owner.Active = false;
        if (Rehearsal.IsRunning) Rehearsal.End(isWon: false);
        else PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameLose).Open();
    }

    /// <summary>
    /// Going back counts as giving up the level, under the same onclick check.
    /// </summary>
    public override void BackButtonClick() => EndGame();
}
