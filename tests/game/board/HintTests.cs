/*
 * Checks when a hint is offered, which match it picks and what ends it, on boards drawn from
 * letters. Most tests start a stage with Play and then look at Match.m_HintOffer, either after
 * waiting or after calling HintOffer themselves.
 */
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

public sealed class HintTests : BoardTest
{
    /// <summary>There is a match of either colour.</summary>
    [Theory]
    [InlineData(MissionKind.Red, ColorType.RED)]
    [InlineData(MissionKind.Blue, ColorType.BLUE)]
    public void AHintServesAGoal(MissionKind goal, ColorType color)
    {
        var stage = NewStage();
        stage.missionInfo = [new() { type = MissionType.OrderN, kind = goal, count = 9 }];
        // In the first row "r r b r" becomes three reds when its last two pieces change places;
        // the third row does the same for blue. Both matches are equally good, so only the goal
        // can decide.
        string[] rows = ["r r b r . . . . .", ". . . . . . . . .", "b b r b . . . . .", .. Enumerable.Repeat(". . . . . . . . .", 6)];
        BoardPicture.Draw(stage, [.. rows.SelectMany(static row => row.Split(' '))]);
        Play(stage);
        var hint = Match.GetHintBoard();
        Assert.Equal(3, hint.Count);
        Assert.All(hint, cell => Assert.Equal(color, cell.m_Item!.m_Color));
    }

    /// <summary>The two pieces stand exchanged meanwhile.</summary>
    [Fact]
    public void NoHintIsSearchedWhilePiecesChangePlacesInVain()
    {
        var stage = NewStage();
        // The three rows are shifted against each other, so no three equal pieces lie in a line.
        // Exchanging the first two leaves "g r b" in the row and "g g b" in the first column,
        // which is no match, and the pieces go back.
        BoardPicture.Draw(stage, [.. Enumerable.Repeat("r g b r g b r g b,g b r g b r g b r,b r g b r g b r g", 3).SelectMany(static rows => rows.Split(',', ' '))]);
        Play(stage);
        // The swap begins shortly before the hint is due, so that the hint would fall into the
        // exchange. It comes within two steps once the board has settled.
        Steps(295);
        Match.Switching(Match.GetBoard(0, 0)!.m_Item!, Match.GetBoard(1, 0)!.m_Item!);
        Steps(10);
        Assert.Equal((false, false), (Match.TakesTouches, Match.m_HintOffer));
        Settle();
        Steps(2);
        Assert.True(Match.m_HintOffer);
    }

    /// <summary>Nothing falls into the gap, so the next turn comes within the same picture.</summary>
    [Fact]
    public void AHintEndsWhenAHammerTakesAPieceOfIt()
    {
        var stage = NewStage();
        // Without spawn lines no new piece falls in, so the board is ready again at once and could
        // miss that the hint has lost a piece.
        Array.Fill(stage.defaultSpawnLine, false);
        string[] rows = ["r r b r . . . . .", ". . . . . . . . .", "b b r b . . . . .", .. Enumerable.Repeat(". . . . . . . . .", 6)];
        BoardPicture.Draw(stage, [.. rows.SelectMany(static row => row.Split(' '))]);
        Play(stage);
        Match.HintOffer();
        AbilityManager.Instance.Hammer(Match.GetHintBoard()[0], null);
        Steps(60);
        Assert.Equal((true, false), (Match.TakesTouches, Match.m_HintOffer));
    }

    /// <summary>Its pieces would keep the pictures of the whole board.</summary>
    [Fact]
    public void AHintGoesWithItsBoard()
    {
        Play(NewStage());
        Match.HintOffer();
        Assert.True(Match.m_HintOffer);
        Scenes.Register("elsewhere", static () => { });
        Scenes.Load("elsewhere");
        Steps(2);
        Assert.False(Match.m_HintOffer);
    }
}
