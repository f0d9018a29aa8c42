using System.Runtime.CompilerServices;
using Velvet.HomeMap;
using Velvet.Popups;
using Velvet.Sessions;

namespace Velvet.Services;

/// <summary>Gives what a link has brought, or says why there is nothing.</summary>
public sealed class OrderActionDeepLinkAward : IOrderAction
{
    /// <summary>What the server answers when a link was used up, or its time is over.</summary>
    private static readonly int[] UsedUp = [6, 7];

    [ModuleInitializer]
    internal static void Register() => MapGreetings.Others.Add(static () => new OrderActionDeepLinkAward());

    public IOrderActionType CurrOrderActionType() => IOrderActionType.DeepLinkAward;

    public bool Execute()
    {
        if (GameManager_N.Instance is not { User: { } user } game || !DeepLink.Instance.TryGetAwards(out var status, out var awards)) return false;
        if (status != 0)
        {
            PopupPanelManager.Show<DeepLinkAwardErrorBox>(UsedUp.Contains(status) ? "2" : "1");
            return true;
        }
        awards ??= [];
        var lives = HoldBackLives(awards);
        foreach (var award in awards) user.GetAward(award, TrackGotSource.DeepLink);
        game.SaveData();
        PopupPanelManager.Show<OpenGiftView>(new OpenGiftView.Data(awards, "RewardBox/DeepLink") { introduceKey = "gift.welcome", delayInfoEnergy = lives });
        return true;
    }

    /// <summary>The counter shows new lives when they fly to it. All of them are held back as one, which the gift releases.</summary>
    private static PropertyViewDelayInfo<EnergyStruct>? HoldBackLives(List<SystemAwardItem> awards)
    {
        var held = new EnergyStruct(
            SystemAwardItem.GetAwardNum(awards, SysteItemType.Energy), SystemAwardItem.GetAwardNum(awards, SysteItemType.UnlimitEnergy));
        return held == default ? null : UserInfo.Current?.energyPropertyView.AddDelayInfo(float.MaxValue, held, delayTimeNotSure: true);
    }
}
