namespace Velvet.Ui;

/// <summary>What to call at a point of something that runs, and that point as a share from 0 to 1.</summary>
public sealed class FloatCallBack(float floatValue, Action? callBack)
{
    public float floatValue = floatValue;
    public Action? callBack = callBack;
}
