using System;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>The top bar of the home map: lives, gold and stars. What it shows is asked for by the panel on top.</summary>
public sealed partial class UserInfo : Component
{
    /// <summary>None while no scene has the bar.</summary>
    public static UserInfo? Current { get; private set; }

    /// <summary>The counter that new lives fly to.</summary>
    public EnergyPropertyBaseView energyPropertyView => throw new NotImplementedException();

    /// <summary>What is shown while no panel asks for anything.</summary>
    public void SetBase(UserInfoParams? value) => throw new NotImplementedException();

    /// <summary>Panels ask when they open, and take that back when they close.</summary>
    public void Show(UserInfoParams value) => throw new NotImplementedException();
    public void Hide(UserInfoParams value) => throw new NotImplementedException();
    public void Reset() => throw new NotImplementedException();

    /// <summary>The time that is left of unlimited lives.</summary>
    public static string FormatUnlimitedTime(int seconds) => throw new NotImplementedException();
}
