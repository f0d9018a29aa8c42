namespace Velvet.GridCore;

/// <summary>A rug that dyes what stops on it.</summary>
public sealed class DyeRugView : SkeletonPart
{
    private DyeRug? rug;

    [Fresh]
    public DyeRug? model
    {
        get => rug;
        set
        {
            rug = value;
            UpdateView();
        }
    }

    public void UpdateView()
    {
        if (rug is not null) UpdateSkin($"DyeRug_{(int)rug.color}");
    }
}
