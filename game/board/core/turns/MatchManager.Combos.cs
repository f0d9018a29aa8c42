using System.Collections;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>Colours, combos and scores, and how the board is filled for the first time.</summary>
public sealed partial class MatchManager
{
    private const int MostColorsToAdd = 5;

    [Names<SoundClip>]
    private static readonly string[] ComboSounds = ["combo1", "combo2", "combo3", "combo4"];

    private bool bonusTime10ComboAddBlock;
    private bool bonusTime20ComboAddBlock;

    /// <summary>One more than the waves of matches in this turn.</summary>
    [Fresh] public int ComboCnt { get; private set; } = 1;
    [Fresh] public int ComboCntForBonusTime { get; private set; } = 1;
    [Fresh] public int GameScore { get; private set; }

    /// <summary>The turn ended with a cascade of three waves or more.</summary>
    [Fresh] public bool IsShowComboText { get; private set; }

    /// <summary>A colour of the level. A rare one comes seldom, and never without <paramref name="includecrazycolor"/>.</summary>
    public ColorType GetColorRandom(bool includecrazycolor)
    {
        var all = m_CrazyColorProb <= 0 || includecrazycolor && RandomSource.Range(0, 10) < m_CrazyColorProb;
        return m_AppearColor[RandomSource.Range(0, all ? m_AppearColor.Count : m_AppearColor.Count - 1)];
    }

    /// <summary>Another colour than the given one; with a single colour there is none.</summary>
    public ColorType GetColorRandomOther(ColorType color)
    {
        if (!m_AppearColor.Exists(other => other != color)) return color;
        var drawn = color;
        while (drawn == color) drawn = GetColorRandom(includecrazycolor: true);
        return drawn;
    }

    public void ComboPlus(bool sound)
    {
        if (sound) SoundManager.PlayEffect(ComboSounds[int.Min(ComboCnt, ComboSounds.Length) - 1], false, 1);
        if (m_MatchState == MatchState.Playing) ComboCnt++;
        if (m_MatchState != MatchState.BonusTime) return;
        ComboCntForBonusTime++;
        if (ComboCntForBonusTime == 11 && !bonusTime10ComboAddBlock)
        {
            (bonusTime10ComboAddBlock, m_CrazyColorProb) = (true, 0);
            AddAppearColor();
        }
        else if (ComboCntForBonusTime == 21 && bonusTime10ComboAddBlock && !bonusTime20ComboAddBlock)
        {
            bonusTime20ComboAddBlock = true;
            AddAppearColor();
        }
    }

    /// <summary>The board is at rest: praises a long cascade.</summary>
    public void ComboText()
    {
        IsShowComboText = false;
        if (m_MatchState == MatchState.BonusTime) ComboCntForBonusTime = 1;
        if (m_MatchState != MatchState.Playing) return;
        if (ComboCnt > 3)
        {
            UI_ThreeMatch.Instance.ComboText(ComboCnt);
            IsShowComboText = true;
        }
        ComboCnt = 1;
    }

    /// <summary>Adds to the score and to a score goal; floats the number over a cell.</summary>
    public void ScoreTextShow(int Score, Board? board, ColorType color)
    {
        MissionManager.Instance.MissionApply(null, MissionType.Score, MissionKind.Score, Score);
        GameScore += Score;
        if (board is not null) UI_ThreeMatch.Instance.ScoreText(Score, board.GetBoardPos(), color);
        UI_ThreeMatch.Instance.ScoreUpdate(GameScore, false);
    }

    private void AddAppearColor()
    {
        if (m_AppearColor.Count > MostColorsToAdd) return;
        for (var color = ColorType.RED; color <= ColorType.ORANGE; color++)
        {
            if (m_AppearColor.Contains(color)) continue;
            m_AppearColor.Add(color);
            return;
        }
    }

    /// <summary>Puts the stage's pieces on the board, repaints those of no fixed colour until none of them matches, and makes sure of a move.</summary>
    private IEnumerator RegenMatches(Stage stage)
    {
        foreach (var cell in m_ListBoard)
        {
            if (cell is { IsItemExist: false, IsPanelItemExist: true, m_DefaultPanel: not null })
                cell.GenItem(stage.items[cell.Index], stage.colors[cell.Index]);
        }
        yield return Wait.FixedInterval;
        // A cell that no colour suits keeps its last one, and the next round looks again.
        for (var round = 0; round < MatchDefine.Cells && MatchsCheckAndChange(stage); round++) { }
        StartShuffling();
    }

    private bool MatchsCheckAndChange(Stage stage)
    {
        var changed = false;
        foreach (var cell in m_ListBoard)
        {
            if (cell.m_Item is { } item && stage.colors[cell.Index] == ColorType.Rnd && cell.FindMatchesAround(2).Count > 0)
            {
                RepaintWithoutMatch(item, DrawEachColor());
                changed = true;
            }
            if (cell.GetPanel<RingPanel>() is not { } ring) continue;
            foreach (var side in cell.PossibleDrop_Dirs)
            {
                if (cell[side]?.m_Item is not { } source || source.m_Color != ring.m_Color) continue;
                source.SetColorRandomOther();
                changed = true;
            }
        }
        return changed;
    }

    /// <summary>Gives a piece the first colour that matches nothing, or the last one.</summary>
    private static void RepaintWithoutMatch(Item item, IEnumerable<ColorType> colors)
    {
        foreach (var color in colors)
        {
            item.SetColor(color);
            if (item.m_Board.FindMatchesAround(2).Count == 0) return;
        }
    }

    /// <summary>Each colour of the level once, as chance deals them: a rare one is seldom among the first.</summary>
    private IEnumerable<ColorType> DrawEachColor()
    {
        List<ColorType> left = [.. m_AppearColor];
        while (left.Count > 0)
        {
            var color = GetColorRandom(includecrazycolor: true);
            if (left.Remove(color)) yield return color;
        }
    }
}
