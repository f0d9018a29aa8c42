namespace Velvet.Players;

/// <summary>How much there is of it, in words.</summary>
public sealed partial class SystemAwardItem
{
    /// <summary>The amount as it is shown.</summary>
    public string numToString() => type switch
    {
        SysteItemType.Skin => "",
        SysteItemType.Diamond => StringUtil.FormatNum(num, 6),
        SysteItemType.UnlimitEnergy => TimeToString(num),
        _ => StringUtil.FormatXNum(num),
    };

    /// <summary>What the house calls a booster; empty for what everybody knows by its picture.</summary>
    public string Name => type switch
    {
        SysteItemType.StartProp when subType is StartPropType.Stripe => Texts.Of("startProp.name.Stripe"),
        SysteItemType.StartProp or SysteItemType.Prop => Texts.Of("grid.prop.name." + subType),
        _ => "",
    };

    /// <summary>Begun hours and minutes count whole.</summary>
    private static string TimeToString(int seconds)
    {
        if (seconds < 3600) return Texts.Of("timeDisplay.minutes", (seconds + 59) / 60);
        var hours = (seconds + 3599) / 3600;
        return Texts.Of(hours == 1 ? "timeDisplay.hour" : "timeDisplay.hours", hours);
    }
}
