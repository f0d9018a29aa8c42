namespace Velvet.GridCore;

/// <summary>A rule by which a piece falls in. The first one of a generator that has a piece to offer wins.</summary>
public interface IGenerateCondition
{
    /// <summary>At the start of a round: whether it takes part in it.</summary>
    bool Setup(bool startDone, bool basedOnSwap);

    bool IsConditionMet();

    ElementPrototype? GenerateElementPrototype(GridPosition pos);

    /// <summary>Higher ones are asked first.</summary>
    int GetPriority();

    void OnDestroy();
}
