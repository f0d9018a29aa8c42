/*
 * Keeps the shovel counter's text in step with the party's model. OnCreate binds OnChanged to the
 * shovel count and to the recovery seconds, so a change of either runs UpdateView, and OnDestroyed
 * lifts both bindings again.
 */
using JxCore;
using Popup;

namespace Velvet.Activities;

/// <summary>Counts the shovels over the beach. When none is left it tells when they are back.</summary>
public sealed class BeachActivityEnergyPropertyView : EnergyPropertyBaseView
{
    public required Label label { get; init; }

    public override void UpdateView()
    {
        if (BeachActivityController.Current is not { } party)
        {
            label.Text = "0";
            return;
        }
        // Entries whose Check() is false are taken off the number shown: 3 left and an entry of 2
        // read 1. The time depends on energyLeft itself, so 2 left with an entry of 2 reads 0 and
        // not a time.
        var count = party.Progress.energyLeft;
        foreach (var info in DelayInfo)
            if (!info.Check()) count -= info.Value.num;
        label.Text = party.Progress.energyLeft < 1 ? UserInfo.FormatUnlimitedTime(party.RecoverSeconds) : $"{Math.Max(count, 0)}";
    }

    public void OnClick()
    {
        // Without a party the status is null, which equals neither case, so a click does nothing.
        var status = BeachActivityController.Current?.GetActivityStatus();
        if (status == ActivityStatus.Started) PopupPanelManager.Show<BeachActivityBuyEnergyUI>();
        else if (status == ActivityStatus.Completed) PopupUtility.OpenPopupLiteMessage(Texts.Of("beach.rest"));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ModelBinder.BindProp(BeachActivityController.ENERGY_COUNT_PROP_KEY, OnChanged);
        ModelBinder.BindProp(BeachActivityController.ENERGY_RECOVER_SEC_PROP_KEY, OnChanged);
        UpdateView();
    }

    protected override void OnDestroyed()
    {
        ModelBinder.UnbindProp(BeachActivityController.ENERGY_COUNT_PROP_KEY, OnChanged);
        ModelBinder.UnbindProp(BeachActivityController.ENERGY_RECOVER_SEC_PROP_KEY, OnChanged);
        base.OnDestroyed();
    }

    private void OnChanged(object? value) => UpdateView();
}
