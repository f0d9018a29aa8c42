using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A rug that dyes what stops on it.</summary>
public sealed class DyeRugView : SkeletonPart
{
    private DyeRug? _model;

    [Fresh]
    public DyeRug? model
    {
        get => _model;
        set
        {
            _model = value;
            UpdateView();
        }
    }

    public void UpdateView()
    {
        if (_model is not null) UpdateSkin($"DyeRug_{(int)_model.color}");
    }
}
