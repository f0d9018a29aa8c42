using System.Collections;

namespace Velvet.ChipCore;

public sealed partial class GameMain
{
    private const float ChameleonTime = 0.8f;

    /// <summary>Chameleons change their colour between two moves; what matches then is crushed before the next one.</summary>
    private IEnumerator DoChameleonChangeColor()
    {
        if (isGameResult || BoardManager.main.Chips().OfType<SimpleChip>().Count(static chip => chip.DoDynamic()) == 0) yield break;
        yield return Wait.Seconds(ChameleonTime);
        yield return WaitForRest();
    }
}
