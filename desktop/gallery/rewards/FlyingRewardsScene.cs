using Velvet.App;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Popups;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The bar of the home map, and rewards that fly there; what has no counter leaves by the corner.</summary>
[GalleryPage(PageGroup.Screens, "Flying rewards", "icons/money-bag")]
internal static class FlyingRewardsScene
{
    private static readonly SystemAwardItem[] Rewards =
    [
        new(SysteItemType.Star, 0, 1),
        new(SysteItemType.Diamond, 0, 250),
        new(SysteItemType.Prop, PropsType.Cross, 2),
        new(SysteItemType.UnlimitEnergy, 0, 1800),
    ];

    public static void Build()
    {
        SceneSetup.AddCamera(new());
        Stage.AddBackdrop("backgrounds/room");
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GameManager_N.Instance!.InitUser();
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50 });
        screen.Add(new UserInfoBar("Player"));
        for (var i = 0; i < Rewards.Length; i++) screen.Add(Giver(Rewards[i], i * 240 - 360));
    }

    private static PushButton Giver(SystemAwardItem reward, float x)
    {
        var button = new PushButton($"{reward.type}", ButtonLook.Side, At(x, -200, 200, 200));
        if (AssetUtility.CreateRewardItem(reward, button.Item.Transform)?.Get<FlyProp>() is not { } icon) return button;
        button.Clicked.Add(() =>
        {
            if (reward.type is SysteItemType.Diamond) GameManager_N.Instance!.User!.AddCash(reward.num, TrackGotSource.none);
            icon.Fly();
        });
        return button;
    }
}
