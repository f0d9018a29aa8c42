namespace Velvet.GridCore;

/// <summary>One end of a teleporter: pieces sink into one and come out of the other.</summary>
public sealed class PortalView : SkeletonPart
{
    private CellModel? cell;

    [Fresh]
    public CellModel? model
    {
        get => cell;
        set
        {
            cell = value;
            if (value is not null) OnDirectionChange();
        }
    }

    /// <summary>The template has an object for each end.</summary>
    private void OnDirectionChange()
    {
        var isEntrance = cell!.isInTeleporter;
        ShowAnim(isEntrance ? "still_bth" : "still_top", loop: true);
        var ends = Transform.Children;
        for (var i = 0; i < ends.Count && i < 2; i++) ends[i].Owner.Active = i == (isEntrance ? 0 : 1);
    }
}
