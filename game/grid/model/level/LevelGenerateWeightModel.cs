namespace Velvet.GridCore;

/// <summary>How often each colour comes in this attempt.</summary>
public sealed class LevelGenerateWeightModel
{
    private const int EvenWeight = 1000;

    public LevelGenerateWeightModel(LevelGenerateWeightConfig? conf)
    {
        Init(reset: true);
        if (conf is null) return;
        conf.colorWeight.CopyTo(levelColorWeight, 0);
        dropController = conf.dropController;
    }

    /// <summary>The first one belongs to red.</summary>
    public int[] levelColorWeight { get; } = new int[LevelGenerateWeightConfig.ColorCount];

    /// <summary>How many of some kinds may lie on the board at once.</summary>
    public List<GenerateTypeConfig> dropController { get; private set; } = [];

    /// <summary>Begins anew: all colours come alike, without limits.</summary>
    public void Init(bool reset)
    {
        if (!reset) return;
        Array.Fill(levelColorWeight, EvenWeight);
        dropController = [];
    }

    public ElementColor CreateRandomColor()
    {
        var drawn = MathUtil.RandomByWeight(levelColorWeight);
        if (drawn < 0) JxDebug.LogError("LevelGenerateWeightModel: CreateRandomColor");
        return (ElementColor)(drawn + 1);
    }
}
