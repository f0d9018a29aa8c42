/*
 * Checks single pieces and what the player is told about them. Some tests lay a piece on a small
 * board and ask GridSights what it finds there to explain; others create an ElementModel directly
 * and read the properties that its type, subtype, color and hp give it. The rest change a living
 * piece by hits, a new subtype or a new type, and look at what it allows afterwards.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

public sealed class PieceTests : GameTest
{
    /// <summary>Everybody knows jellies and bombs; the others belong to something that is told of, or do nothing.</summary>
    private static readonly ElementType[] Untold =
    [
        ElementType.Jelly, ElementType.Bomb, ElementType.MusicNote, ElementType.Lampe, ElementType.TrainCarriage, ElementType.TrainStation,
        ElementType.Mob, ElementType.Lollipop, ElementType.FairyDestination,
    ];

    /// <summary>
    /// Taken from the enum itself, so a newly added type is tested at once: it needs its rows in
    /// PieceKinds and PieceLooks, and either a sight or a place in Untold.
    /// </summary>
    public static TheoryData<ElementType> Pieces => [.. Enum.GetValues<ElementType>().Where(static type => type is not ElementType.None)];

    [Theory]
    [MemberData(nameof(Pieces))]
    public void EachPieceHasItsRowsAndIsExplainedToPlayers(ElementType type)
    {
        Assert.Contains(PieceKinds.All.ToArray(), row => row.Type == type);
        Assert.Equal(type, PieceLooks.Of(type).Type);
        var board = new SmallLevel("_ _ _", "_ _ _", "_ _ _") { [0, 0] = $$"""{ "element": { "type": {{(int)type}} } }""" }.Create().currGrid;
        // This holds in both directions: a piece in Untold must give no sight at all, and any
        // other must give at least one.
        Assert.Equal(Untold.Contains(type), !GridSights.In(board, board.range).Any());
    }

    /// <summary>
    /// The same stone lies in the cell each time. An open curtain lets it be explained as well,
    /// while a closed curtain or the container leaves only the cover. The keys are joined as they
    /// come, so their order counts too.
    /// </summary>
    [Theory]
    [InlineData(""" "curtain": { "isOpen": true } """, "grid.sight.curtain grid.sight.stone")]
    [InlineData(""" "curtain": { "isOpen": false } """, "grid.sight.curtain")]
    [InlineData(""" "obstacle": { "type": 4, "hp": 2 } """, "grid.sight.container")]
    public void WhatIsHiddenIsNotExplained(string cover, string sights)
    {
        var board = new SmallLevel("_ _ _", "_ _ _", "_ _ _")
        {
            [0, 0] = $$"""{ "element": { "type": {{(int)ElementType.Stone}} }, {{cover}} }""",
        }.Create().currGrid;
        Assert.Equal(sights, string.Join(' ', GridSights.In(board, board.range).Select(static sight => sight.Key)));
    }

    [Fact]
    public void OfHiddenLettersOnlyOneIsShown()
    {
        var letter = $$"""{"type": {{(int)CollectionType.ToyUnicorn}}, "direction": 1, "rowSpan": 1, "colSpan": 2, """;
        var board = new SmallLevel("rI gI bI", "rI gI bI") { Board = $$"""{"collections": [{{letter}}"row": 0, "col": 0}, {{letter}}"row": 1, "col": 1}]}""" }.Create().currGrid;
        // Each letter covers one row and two columns. Two cells are therefore one letter, where
        // four would give away both; Single also fails if the letter is listed twice.
        Assert.Equal(2, GridSights.In(board, board.range).Single(static sight => sight.Key == "grid.sight.letter").Cells.Count);
    }

    [Theory]
    [InlineData(ElementType.Jelly, 0, ElementColor.Red, 5, 1, 0, "JellyRed")]
    [InlineData(ElementType.Bomb, 3, ElementColor.Red, 2, 1, 0, "BombSquare")]
    [InlineData(ElementType.Bomb, 5, ElementColor.Red, 1, 1, 0, "BombDyeRed")]
    [InlineData(ElementType.Gift, 2, ElementColor.Blue, 1, 1, 0, "GiftBobmBlue")]
    [InlineData(ElementType.MusicNote, 3, ElementColor.None, 1, 1, 0, "MusicNoteGClef")]
    [InlineData(ElementType.Mushroom, 1, ElementColor.Red, 1, 1, 0, "MushroomMushroomColor")]
    [InlineData(ElementType.FlyMob, 0, ElementColor.Red, 1, 2, 0, "FlyMobRed")]
    [InlineData(ElementType.JamJar, 0, ElementColor.None, 3, 1, 3, "JamJar")]
    [InlineData(ElementType.JamJar, 0, ElementColor.None, 105, 1, 5, "JamJar")]
    [InlineData(ElementType.Umbrella, 4, ElementColor.None, 1, 7, 0, "Umbrella")]
    [InlineData(ElementType.Umbrella, 9, ElementColor.None, 1, 4, 0, "Umbrella")]
    public void ARecordBecomesAPiece(ElementType type, int subType, ElementColor color, int hp, int bears, int countdown, string name)
    {
        // The hp of a record is not always the hp of the piece. A jelly recorded with 5 bears 1,
        // and an umbrella recorded with 1 bears 7 or 4 depending on its subtype. For a jam jar the
        // number sets the countdown instead: 3 gives 3 and 105 gives 5, while its hp is 1 in both
        // cases.
        var piece = ElementModel.Create(type, color, subType, hp);
        Assert.Equal((bears, countdown, name), (piece.hp, piece.triggerCD, piece.name));
    }

    [Fact]
    public void ACountingPieceIsReadyAfterItsHitsAndBeginsAgain()
    {
        var jar = ElementModel.Create(ElementType.JamJar);
        // Hits run down the countdown and leave hp at 1. Once the jar is ready it refuses the
        // spoon, until ResetTriggerCD starts the count again.
        for (var hit = 0; hit < 3; hit++) jar.Eliminate();
        Assert.True(jar is { isReadyToTrigger: true, hp: 1 });
        Assert.False(jar.CanUseProp(PropsType.Spoon));
        jar.ResetTriggerCD();
        Assert.True(!jar.isReadyToTrigger && jar.CanUseProp(PropsType.Spoon));
    }

    [Fact]
    public void ALittleMushroomGrowsIntoOneThatCanBeMatched()
    {
        var mushroom = ElementModel.Create(ElementType.Mushroom, subType: 1);
        Assert.False(mushroom.isSwappable || mushroom.isMovable || mushroom.isElimByMatch || mushroom.isElimByBomb || mushroom.isSideElimByMatch);
        // The new subtype alone changes the answers; no ResetProperties is called here, as it is
        // after a change of type.
        mushroom.subType = 0;
        Assert.True(mushroom is { isSwappable: true, isElimByMatch: true, combo: ElementCombo.Normal });
    }

    /// <summary>Swapped, it would fall apart.</summary>
    [Fact]
    public void ABombOfFourCellsStaysWhereItIs() =>
        Assert.True(ElementModel.CreateBomb(BombType.BigBomb2x2, ElementColor.None) is { isSwappable: false, isMovable: false, isElimByBomb: true });

    /// <summary>What a piece was before leaves no trace, except for what the game has given to this one.</summary>
    [Fact]
    public void APieceOfAnotherTypeDoesWhatThatTypeDoes()
    {
        var piece = ElementModel.CreateJelly(ElementColor.Red);
        piece.type = ElementType.Waffle;
        // The properties are read only after this call, which has to follow the new type: it must
        // give the waffle's maxHp of 6 and its way of being hit from the side.
        piece.ResetProperties();
        Assert.True(piece is { isSwappable: false, isElimByMatch: false, isSideElimByMatch: true, maxHp: 6 });
    }

    [Theory]
    [InlineData(ElementType.TrainCarriage, 2, "SkelTrainCarriage_Tail")]
    [InlineData(ElementType.TrainStation, 0, "SkelTrainStation_Down")]
    [InlineData(ElementType.Jelly, 0, "SkelJelly")]
    public void APieceKnowsItsSkeleton(ElementType type, int subType, string path) =>
        Assert.EndsWith(path, ElementModel.Create(type, subType: subType).GetResPath());

    [Theory]
    [InlineData(Direction.Down, 1.1f)]
    [InlineData(Direction.Up, 0.634f)]
    public void ALawnmowerKeepsItsCellsUntilItHasLeft(Direction direction, float seconds) =>
        Assert.Equal(seconds, new ElementModel(ElementType.Lawnmower, 0, ElementColor.Red, 9, 1, 1, ElementColor.None, 0, 0, direction).forbiddenRecieveDelayTime);
}
