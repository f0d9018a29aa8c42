using System.Collections;
using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>After a won level every move that is left becomes a bomb.</summary>
public sealed partial class Engine
{
    private readonly List<ElementModel> _existBombs = [];

    public IEnumerator ShowGrandFinalBoom()
    {
        yield break;
    }

    public IEnumerator ReduceMoveAndAddScore(float delay)
    {
        yield break;
    }

    public bool FindExistBombs() => false;

    public void TriggerJammingBomb(float startDelay, List<ElementModel> elementBombList)
    {
    }

    public void ReplaceElementWithEffect(ElementModel rawElement, ElementModel newElement, float animTime, float delayStart)
    {
    }
}
