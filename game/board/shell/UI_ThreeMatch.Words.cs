using Velvet.Ui;
using VelvetEngine;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>Words over the whole board.</summary>
public sealed partial class UI_ThreeMatch
{
    /// <summary>The shortest cascade that is praised, and what longer and longer ones are told.</summary>
    private const int LeastCombo = 6;

    [NamesText]
    private static readonly string[] Praises = ["board.perfect", "board.fantastic", "board.amazing", "board.followMe"];

    [Names<SoundClip>]
    private static readonly string[] Voices = ["compose_perfect", "compose_fantastic", "compose_amazing", "compose_follow me"];

    public void ComboText(int combo)
    {
        if (combo < LeastCombo) return;
        var rank = int.Min(combo - LeastCombo, Praises.Length - 1);
        SoundManager.PlayEffect(Voices[rank], false, 1);
        Say(Praises[rank]);
        EffectManager.Instance.ConfettiEffect();
    }

    public void ShufflingText() => Say("board.shuffle");

    public void MoveWarning()
    {
        SoundManager.PlayEffect("5move_reminder", false, 1);
        Say("board.fiveMoves");
    }

    private void Say([NamesText] string key) => Sky.Owner.Add(new BigWord("Word", key));
}
