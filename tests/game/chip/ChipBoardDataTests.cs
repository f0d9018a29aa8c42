/*
 * Reads boards from their texts and checks the cells, generators, moving parts and opening chips
 * that come of them. The constructor of MapBoardData parses the text, InitForGamePlay prepares it
 * for play, and FirstChipGeneration then settles the colours, in that order. Several tests write
 * the data back and compare it with the text, so a change to the reader needs the same change in
 * the writer. Board builds a map from cells alone, and Hit asks a moving part whether it feels a
 * blow.
 */
using Velvet.ChipCore;

namespace Velvet.Tests.Chips;

/// <summary>Boards of the chip core as texts, and what becomes of them before play.</summary>
public sealed class ChipBoardDataTests : GameTest
{
    /// <summary>One text for each kind of word, as boards write them themselves.</summary>
    public static TheoryData<string> Cells =>
    [
        "0", "E", "R", "N3", "N3H:G:DDL", "N0W", "N0L:SAFE", "O13.2:3", "R:O1", "E:O6.2.1", "O2.3:B2", "O8.G2.T1", "O8.H3.B2", "O11.6.H1", "R:RB24:B1", "R:J:WH:WV",
        "R:MK:BDS", "R:DU:BDE", "R:RAIL4507", "R:TN6:TP08", "R:RBN12.3", "R:YARN.2", "O3.5:GS",
    ];

    [Theory, MemberData(nameof(Cells))]
    public void ACellIsWrittenAsItWasRead(string cell)
    {
        var board = Board(cell);
        Assert.Equal(cell, board.GetSlotInfoJsonFormat(0, 0, GoalTarget.BringDown));
        // The text holds a single cell, so its neighbour is one that was filled in, and that is
        // written as R.
        Assert.Equal("R", board.GetSlotInfoJsonFormat(1, 0, GoalTarget.BringDown));
    }

    /// <summary>
    /// The damaged cell comes second, after a good R. An empty text between commas is an error too,
    /// unlike cells that are missing because the text ends early.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("R:")]
    [InlineData("N")]
    [InlineData("NX")]
    [InlineData("O2")]
    [InlineData("O11.3")]
    [InlineData("O8.H1.C")]
    [InlineData("E:O6")]
    [InlineData("R:RAIL4")]
    public void ADamagedCellStopsItsBoard(string cell) => Assert.Throws<FormatException>(() => Board($"R,{cell}"));

    [Fact]
    public void TheLowestRowComesFirstAndWhatIsMissingIsAnyChip()
    {
        // Cells run along a row of nine, so the eleventh, index 10, is column 1 of row 1. The 70
        // cells after it are not in the text and must still become slots.
        var board = Board(string.Join(',', Enumerable.Repeat("R", 10)) + ",N5");
        Assert.Equal(5, board.chips[1, 1]);
        Assert.True(board.slots[8, 8]);
    }

    [Fact]
    public void GeneratorsOnlyListenWhereTheBoardHasThem()
    {
        // The two digits before the equals sign are column and row. The plain list for 20 is
        // dropped because that cell is a GS, and the GS list for 30 because no generator stands
        // there; the weight x cannot be read and counts as none.
        var board = new MapBoardData(new() { board_data = "G,R:G,R:GS", drop = "10=N1:0:N2H,20=N3,GS|20=N1B-30:N0W-x,GS|30=N1-5" });

        var drops = board.dicGeneratorDropBlock[new(1, 0)].dropBlocks;
        Assert.Equal(
            (ChipType.SimpleChip, 1, true, ChipType.HBomb, 2),
            (drops[0].chipType, drops[0].chipColor, drops[1].IsRandom, drops[2].chipType, drops[2].chipColor));
        Assert.Equal(
            [(18, 30)],
            board.dicGeneratorSpecialDropBlock[new(2, 0)].dropBlocks.Index()
                .Where(static drop => drop.Item.prob > 0).Select(static drop => (drop.Index, drop.Item.prob)));
        // Three drops were given and seven are written, the rest filled up with 0, so this text is
        // not the one that was read.
        Assert.Equal("10=N1:0:N2H:0:0:0:0", board.GetGeneratorDropJsonFormat());
        Assert.Equal("GS|20=N1B-30", board.GetGeneratorSpecialDropJsonFormat());
    }

    [Fact]
    public void MovingPartsFeelHitsWhereTheyStand()
    {
        var board = new MapBoardData(new() { moving = "1545:32", rotation = "44:3C,77:2R" });
        var (sliding, odd, even) = (board.listMovingSlot[0], board.listRotationSlot[0], board.listRotationSlot[1]);

        // The sliding part is felt at (3, 4) until its move is over, and at (4, 4) from then on.
        Assert.Equal((true, false, false), (Hit(sliding, 3, 4), Hit(sliding, 4, 4), Hit(sliding, 1, 3)));
        sliding.MoveEndGamePlay();
        Assert.Equal((false, true), (Hit(sliding, 3, 4), Hit(sliding, 4, 4)));
        // A part of size 3 at 44 reaches one cell to each side, from 3 to 5. The one of size 2 at
        // 77 reaches only downwards, covering 6 and 7 but not 8.
        Assert.Equal((true, true, false, false), (Hit(odd, 3, 3), Hit(odd, 5, 5), Hit(odd, 6, 5), odd.isGrid));
        Assert.Equal((true, true, false, true), (Hit(even, 6, 6), Hit(even, 7, 7), Hit(even, 8, 7), even.isGrid));
        Assert.Equal(("1545:32", "44:3C,77:2R"), (board.GetMovingJsonFormat(), board.GetRotaitonJsonFormat()));
    }

    [Fact]
    public void ABoardBeginsWithoutMatches()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            RandomSource.SetSeed(seed);
            var board = Board("R,N2,N2:O1,E:O1,O2.1,O13.3:1,O13.3:2,N9,0");
            board.InitForGamePlay();
            board.FirstChipGeneration();

            // Colours count from 1 in the text and from 0 in play, so N2 has become 1, while N9
            // keeps its 9. Cells without a chip of their own hold -1.
            Assert.Equal(
                (1, 1, -1, 2, -1, 9, -1),
                (board.chips[1, 0], board.chips[2, 0], board.chips[4, 0], board.chips[5, 0], board.chips[6, 0], board.chips[7, 0], board.chips[8, 0]));
            Assert.InRange(board.chips[3, 0], 0, 3);
            // Two chips of colour 1 lie to the right of this cell, so a third one here would be a
            // match.
            Assert.NotEqual(1, board.chips[0, 0]);
            for (var x = 0; x < 9; x++)
                for (var y = 2; y < 9; y++) Assert.False(board.chips[x, y] == board.chips[x, y - 1] && board.chips[x, y] == board.chips[x, y - 2]);
        }
    }

    [Fact]
    public void BoardsWithFewColoursStillBegin()
    {
        var board = Board("R");
        // Only colour 2 can be drawn, so no board without matches exists and the generation has to
        // give up looking for one. Even a request for anything but 2 then gets 2.
        board.dropBlockProb = [0, 0, 30, 0, 0, 0];
        board.InitForGamePlay();
        board.FirstChipGeneration();
        Assert.Equal((2, 2, 1), (board.chips[4, 4], board.GetRandomChipExceptOneColor(2), board.GetChipCount()));

        board.dropBlockProb = new int[6];
        board.InitForGamePlay();
        Assert.Equal(0, board.GetRandomChip());
    }

    [Fact]
    public void ThePartyAfterAWinBringsInAnotherColour()
    {
        var board = new MapBoardData(new() { board_data = "R:GS", drop = "GS|00=N1-10:N2-10", drop_block_prob = "1,1,1,1,1,0" });
        board.InitForGamePlay();
        // The last weight is 0, so colour 5 is never drawn before this call, and the 20 entries
        // counted below must come from it.
        board.AddChipTypeInRandomList();

        Assert.Equal(20, board.dropRandomChipColor.Count(static color => color == 5));
        var generator = board.dicGeneratorSpecialDropBlock[new(0, 0)];
        Assert.Equal(30, generator.totalProb);
        // A colour of 3 or more tells the added drop from N1 and N2, which are read as 1 and 2.
        Assert.Single(generator.dropBlocks, static drop => drop.prob == 30 && drop.chipColor >= 3);
    }

    private static MapBoardData Board(string cells) => new(new PacketGameMapData { board_data = cells });

    /// <summary>
    /// Starting the turn clears the last hit, so one part can be asked several times: true for (3,
    /// 4) and then false for (4, 4).
    /// </summary>
    private static bool Hit(MapDataMovableSlots part, int x, int y)
    {
        part.TurnStartGamePlay();
        part.CheckTriggerCrushSlot(x, y);
        return part.isTrigger;
    }
}
