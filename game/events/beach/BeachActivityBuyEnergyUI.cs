/*
 * Shows the party's shovels and, when none is left, the time until they return and a button that
 * wakes them for coins. Build makes the window once for both states, and OnShowEffectStart picks
 * the state from the party's progress. From then on OnFrame keeps the time current or closes the
 * panel. The count belongs to the controller: Buy only pays through MapDues, under the "shovels"
 * key for which the controller registers its refill.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Velvet.HomeMap;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The shovels that are left. When all of them rest they can be woken for coins.</summary>
[Plays("Beach/shovel", "still_0", "still_1")]
public sealed class BeachActivityBuyEnergyUI : BeachPanel<BeachActivityBuyEnergyUI>
{
    private const float FlyPause = 0.1f;

    /// <summary>
    /// The seconds last written to the label; -1 stands for none yet, so that the first ShowTime
    /// after opening writes its text.
    /// </summary>
    private int lastSec = -1;

    public required SceneObject outOfEnergy { get; init; }
    public required SceneObject hasEnergy { get; init; }
    public required List<MySkeletonGraphic> Shovels { get; init; }
    public required Label timeLabel { get; init; }
    public required PushButton Wake { get; init; }
    public required FlyProp flyProp { get; init; }

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<BeachActivityBuyEnergyUI>(
            "Assets/Art/AbResources/Activity/BeachPartyEvent/BeachParty_BuyShovel", PopupPanelType.BeachActivityChanceUI, Build);

    /// <summary>Brings all shovels back. With too few coins it leads to where there are more.</summary>
    public void Buy()
    {
        // Goes on only while the panel is not hiding and no shovel is left, so a second tap during
        // closing or a refill in the meantime costs nothing.
        if (IsHiding() || Party is not { Progress.energyLeft: 0 } party || UserModel.Current is not { } user) return;
        var (price, run) = (BeachActivityConfig.Current.energyPrice, $"{party.GetConfig().Id}");
        // The energy is read after the purchase. Before it the guard has found 0, and Fly would
        // send nothing; after a refill it is 3.
        if (MapDues.Buy(user, price, UseCashSourceType.BeachActivityEnergyBuy, "shovels", run)) StartRoutine(Fly(party.Progress.energyLeft));
        else PopupPanelManager.ShowDiamondShopBox();
        Close(PopupPanelCloseType.OK);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        lastSec = -1;
        Wake.Text = StringUtil.FormatNum(BeachActivityConfig.Current.energyPrice);
        if (Party is not { } party) return;
        var left = party.Progress.energyLeft;
        (outOfEnergy.Active, hasEnergy.Active) = (left == 0, left > 0);
        // The full ones come first: with two left, shovels 0 and 1 play "still_1" and shovel 2
        // plays "still_0".
        foreach (var (i, shovel) in Shovels.Index()) shovel.AnimationState?.SetAnimation(0, i < left ? "still_1" : "still_0", loop: true);
        ShowTime(party);
    }

    protected override void OnFrame()
    {
        // Closes when the party is gone or does not outlast a level, and also when shovels have
        // come back while the empty state is showing. A panel opened with shovels left stays open,
        // as hasEnergy is active then.
        if (Party is not { OutlastsLevel: true } party) ClosePanel();
        else if (party.Progress.energyLeft == 0) ShowTime(party);
        else if (!hasEnergy.Active) ClosePanel();
    }

    private void ShowTime(BeachActivityController party)
    {
        // OnFrame calls this again and again, so the text is only built anew when the second has
        // changed.
        if (party.RecoverSeconds == lastSec) return;
        lastSec = party.RecoverSeconds;
        timeLabel.Text = Texts.Of("beach.empty", UserInfo.FormatUnlimitedTime(lastSec));
    }

    private IEnumerator Fly(int shovels)
    {
        // Each flight carries one shovel. Three of them start at about 0, 0.1 and 0.2 seconds.
        flyProp.item = new(SysteItemType.BeachActivityEnergy, 0, 1);
        for (var i = 0; i < shovels; i++)
        {
            flyProp.Fly();
            yield return Wait.Seconds(FlyPause);
        }
    }

    private static SceneObject Build()
    {
        var row = new SceneObject("Shovels", At(0, 0, 760, 310));
        var shovels = new List<MySkeletonGraphic>();
        for (var i = 0; i < BeachActivityController.MAX_ENERGY_COUNT; i++)
        {
            // The offsets are -210, 0 and 210, which centres the row for a maximum of three;
            // another maximum would need another offset.
            var (item, figure) = BeachSkeletons.New("shovel", (i - 1) * 210, -6, 1.2f, "still_0");
            shovels.Add(figure);
            row.Add(item);
        }
        var flying = new FlyProp();
        // Only its copies are seen, on their way.
        row.Add(new SceneObject("Flying", At(0, 0, 80, 190))
        {
            new Image { Sprite = Resources.Picture("beach/shovel-full"), KeepsAspect = true, TakesTouches = false },
            flying,
        });
        flying.Owner.Active = false;
        var time = new Caption("Time", TextLook.Words with { Size = 44 }, At(0, 118, 760, 120));
        var wake = new PushButton("Wake", ButtonLook.Large(Tint.Orange) with { Text = TextLook.Title.On(Tint.Orange) with { Size = 72 } }, At(0, -84, 560, 160))
        {
            Icon = "icons/coin",
            ComesLast = true,
        };
        var box = new BeachActivityBuyEnergyUI
        {
            outOfEnergy = new("Empty", At(0, 0, 780, 350))
            {
                time,
                new Caption("Offer", TextLook.Words with { Size = 40 }, At(0, 30, 700, 56)) { Key = "beach.buy" },
                wake,
            },
            hasEnergy = new("Left", At(0, 0, 760, 130))
            {
                new Caption("Words", TextLook.Words with { Size = 44 }, new RectTransform().Fill()) { Key = "beach.shovels" },
            },
            Shovels = shovels,
            timeLabel = time.Label,
            Wake = wake,
            flyProp = flying,
        };
        // Added only now because the box requires the button at its creation, so the button cannot
        // name the box earlier.
        wake.Clicked.Add(box.Buy);
        var window = new PopupWindow("BeachParty_BuyShovel", width: 900)
        {
            TitleKey = "beach.shovels.title",
            CloseButton = { Clicked = { box.ClosePanel } },
            Inside = { box, row },
        };
        // Both states lie over the same window, outside the box, and OnShowEffectStart activates
        // at most one of them.
        window.AddLast(box.hasEnergy, box.outOfEnergy);
        return window;
    }
}
