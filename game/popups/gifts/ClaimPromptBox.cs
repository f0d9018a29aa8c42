/*
 * Shows one row for each reward and, on the claim button or the back key, launches a FlyProp from
 * each row. OnShowEffectStart resets the claim and calls UpdateInfo, which rebuilds the rows and
 * asks the gold counter to hold back the coins about to fly. OnContinue starts the flights, lifts
 * that hold and closes the box, at once or when the last coin flight has reported back.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>Lists rewards that the player has just been given, and lets them fly to their counters.</summary>
public sealed class ClaimPromptBox : PopupPanel
{
    private const float RowHeight = 150, IconSize = 140;

    /// <summary>
    /// Filled by NewRow and keyed by the award object itself. SystemAwardItem has no equality of
    /// its own, so two awards of the same kind and amount keep separate entries.
    /// </summary>
    private readonly Dictionary<SystemAwardItem, FlyProp> flyDic = [];

    /// <summary>The claim has begun.</summary>
    private bool isFlying;

    public required SceneObject Rows { get; init; }
    public required PushButton applyButton { get; init; }

    private ClaimPromptBoxInfo? info;

    /// <summary>Coins that the counter does not show before they fly.</summary>
    private PropertyViewDelayInfo<int>? held;

    private static GoldPropertyView? Gold => UserInfo.Current?.goldPropertyView;

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<ClaimPromptBox>("Popup/ClaimPromptBox2", PopupPanelType.ClaimPromptBox, Build);

    public void UpdateInfo(ClaimPromptBoxInfo info)
    {
        this.info = info;
        flyDic.Clear();
        // Walks a copy of the list, since destroying rows may alter the one being walked.
        foreach (var row in Rows.Transform.Children.ToArray()) World.Destroy(row.Owner);
        foreach (var award in info._awardItems) Rows.Add(NewRow(award));
        // The old hold goes first; once held is overwritten, nothing is left to remove it by.
        Release();
        // Only coin rewards count: 50 coins, 2 hearts and 30 coins hold back 80.
        held = Gold?.AddDelayInfo(0, info._awardItems.Where(static award => award.type == SysteItemType.Diamond).Sum(static award => award.num), delayTimeNotSure: true);
    }

    /// <summary>Coins need a moment until they have left the box.</summary>
    public void OnContinue()
    {
        if (isFlying) return;
        isFlying = true;
        // Counts coin flights, not coins: rewards of 50 and 30 make it 2, and two callbacks bring
        // it back to 0.
        var coins = 0;
        foreach (var (award, prop) in flyDic)
        {
            if (award.type == SysteItemType.Diamond) coins++;
            prop.Fly(award.type == SysteItemType.Diamond ? CoinsHaveLeft : null);
        }
        Release();
        // Without coins no callback will come, so the box closes here.
        if (coins == 0) Leave();

        void CoinsHaveLeft()
        {
            if (--coins == 0) Leave();
        }
    }

    protected override void OnEscape() => OnContinue();

    protected override void OnDestroyed()
    {
        Release();
        base.OnDestroyed();
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        isFlying = false;
        if (Info.data is ClaimPromptBoxInfo info) UpdateInfo(info);
    }

    private void Release()
    {
        if (held is not null) Gold?.RemoveDelayInfo(held);
        held = null;
    }

    private void Leave()
    {
        // Hooked on before closing, so that what follows starts once the box is hidden.
        if (info?.exitEvent is { } exit) OnHideDone += exit;
        Close(PopupPanelCloseType.OK);
    }

    private SceneObject NewRow(SystemAwardItem award)
    {
        var prop = new FlyProp { item = award };
        flyDic[award] = prop;
        return new("Reward", At(0, 0, 560, RowHeight))
        {
            new SceneObject("Icon", At(-130, 0, IconSize, IconSize))
            {
                new Image { Sprite = AssetUtility.CreateSystemItem(award.type, award.subType), KeepsAspect = true, TakesTouches = false },
                prop,
            },
            new Caption(
                award.type == SysteItemType.Diamond ? "GoldText" : "ItemText", TextLook.Number with { Size = 84 }, At(100, 0, 300, 100), award.numToString()),
        };
    }

    private static SceneObject Build()
    {
        var claim = new PushButton("Claim", ButtonLook.Large(Tint.Green), At(0, 0, 520, 164)) { Key = "button.collect" };
        var box = new ClaimPromptBox
        {
            Rows = new("Rewards", new RectTransform()) { new Column { Spacing = 10, Align = Alignment.UpperCenter } },
            applyButton = claim,
        };
        claim.Clicked.Add(box.OnContinue);
        return new PopupWindow("ClaimPromptBox2", width: 820)
        {
            TitleKey = "reward.title",
            Inside = { box, box.Rows, new SceneObject("Bottom", new RectTransform()) { new Row(), claim } },
        };
    }
}
