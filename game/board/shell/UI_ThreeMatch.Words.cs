/*
 * Shows a word over the board by handing Text_Ani a place in AllWords, with a sound and confetti
 * where they belong. NewWords fills the list of Text_Ani in that same order, so the praise ranks,
 * FiveMoves and Shuffle hold only while AllWords keeps its order.
 */
using gemRound;

namespace Velvet.BoardCore;

/// <summary>Words over the whole board.</summary>
public sealed partial class UI_ThreeMatch
{
    /// <summary>The shortest cascade that is praised; longer and longer ones hear better and better words.</summary>
    private const int LeastCombo = 6;

    private const int FiveMoves = 4;
    private const int Shuffle = 5;

    /// <summary>Praise comes first, in the order of the voices.</summary>
    [NamesText]
    private static readonly string[] AllWords = ["board.perfect", "board.fantastic", "board.amazing", "board.followMe", "board.fiveMoves", "board.shuffle"];

    /// <summary>
    /// One voice for each word of praise, at the same place as in AllWords.
    /// </summary>
    [Names<SoundClip>]
    private static readonly string[] Voices = ["compose_perfect", "compose_fantastic", "compose_amazing", "compose_follow me"];

    public void ComboText(int combo)
    {
        if (combo < LeastCombo) return;
        // A combo of 6 gives rank 0, 8 gives 2, and 9 or more stays at 3, the last voice.
        var rank = int.Min(combo - LeastCombo, Voices.Length - 1);
        SoundManager.PlayEffect(Voices[rank], false, 1);
        Words.SetTextAni(rank);
        EffectManager.Instance.ConfettiEffect();
    }

    public void ShufflingText() => Words.SetTextAni(Shuffle);

    public void MoveWarning()
    {
        SoundManager.PlayEffect("5move_reminder", false, 1);
        Words.SetTextAni(FiveMoves);
    }

    public static SceneObject NewWords()
    {
        var words = new Text_Ani();
        var sky = new SceneObject("Words", new RectTransform().Fill()) { words };
        foreach (var key in AllWords)
        {
            var word = new BigWord(key, key);
            words.text_spr.Add(word);
            sky.Add(word);
        }
        return sky;
    }
}
