namespace Velvet.Ui;

/// <summary>A part of a value that its counter doesn't show yet, since it is still on its way there.</summary>
public sealed class PropertyViewDelayInfo<T>(float activeTime, float delayTime, T value, bool delayTimeNotSure)
{
    public T Value => value;

    /// <summary>It stays until it is taken away.</summary>
    public bool DelayTimeNotSure => delayTimeNotSure;

    /// <summary>Its time has come.</summary>
    public bool Check() => !delayTimeNotSure && Clock.UnscaledNow >= activeTime + delayTime;
}
