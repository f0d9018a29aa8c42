namespace Velvet.GridCore;

/// <summary>A goal asks for more, or for less.</summary>
public class TargetModelChangeInfo(TargetModel targetModel, int changeValue, bool showAnim)
{
    public TargetModel targetModel { get; } = targetModel;
    public int changeValue { get; } = changeValue;
    public bool showAnim { get; } = showAnim;
}
