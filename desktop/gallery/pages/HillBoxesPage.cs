using Velvet.Activities;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using Velvet.Popups;

namespace Velvet.Desktop.Gallery;

/// <summary>Boxes of the hill: a claim, and those that no event opens, as balloon, savings, a question with a stake, and the banner over a won level.</summary>
[GalleryPage(PageGroup.Popups, "Hill boxes", "icons/balloon")]
internal static class HillBoxesPage
{
    private const int SecondsLeft = 24 * 3600;

    public static SceneObject Build(GalleryStage stage)
    {
        TrialPlayer.Begin();
        GameConfig.Instance!.LoadAtOnce();
        TrialPlayer.BeginOnHill();
        PanelsPage.AddPanelsTo(stage);
        return new Openers("Hill boxes page",
        [
            ("Balloon", static () => PopupPanelManager.Show<BalloonCollectPromptAddFive>()),
            ("Savings", static () => ShowSavings(600)),
            ("Full pig", static () => ShowSavings(1000)),
            ("Claim", static () => PopupPanelManager.Show<ClaimPromptBox>(
                new ClaimPromptBoxInfo([new(SysteItemType.Diamond, "1", 200), new(SysteItemType.Prop, PropsType.Spoon, 2)]))),
            ("Stake", static () => PopupPanelManager.Show<ConfirmBox>(new ConfirmBoxInfo
            {
                content = Texts.Of("grid.wouldLose"),
                num = 3,
                icon = AssetUtility.CreateHeartImage(),
            })),
            ("Congratulation", static () => PopupPanelManager.Show<CongratulationTip>()),
        ]).Item;
    }

    /// <summary>No event fills the pig or gives it time, so this does both.</summary>
    private static void ShowSavings(int money) => PopupPanelManager.Show<SaveMoneyActivityBox>((Action<Action>)(static ended => ended()), onLoadDone: panel =>
    {
        var box = (SaveMoneyActivityBox)panel;
        box._time.Text = UserInfo.FormatUnlimitedTime(SecondsLeft);
        box.OnShowDone += () => box.UpdateMoneyProgress(money);
    });
}
