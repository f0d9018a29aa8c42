/*
 * Checks how PlainJson turns objects into text and back, in its record and table forms, and what
 * it rescues from damaged text. The small classes at the end are the samples. Their field order
 * and starting values are spelled out in the expected strings, so a change to one of those fields
 * must be carried into these strings too.
 */
using System.Text.Json;

namespace Velvet.Tests;

public sealed class PlainJsonTests
{
    /// <summary>
    /// An absent value is written as an empty one: zname becomes "", items becomes [] and inner a
    /// fresh Inner. The self of that Inner stays null, which ends the nesting.
    /// </summary>
    [Fact]
    public void TheRecordFormHasNoAbsentValuesAndNoMaps() => Assert.Equal(
        """{"parentField":7,"zname":"","kind":2,"big":9007199254740993,"rate":0.1,"items":[],"grid":[[1],[2,3]],"inner":{"level":1,"self":null},"flags":[true],"names":["","a"]}""",
        PlainJson.Write(new Player()));

    [Fact]
    public void TheTableFormHasBoth() => Assert.Equal(
        """{"parentField":7,"zname":null,"kind":2,"big":9007199254740993,"rate":0.1,"items":null,"grid":[[1],[2,3]],"inner":null,"map":{"b":1,"a":2},"flags":[true],"names":[null,"a"]}""",
        PlainJson.Write(new Player(), JsonForm.Table));

    /// <summary>
    /// Fields that the text leaves out, such as grid and rate, keep their starting values. The
    /// unknown keys are passed over, {} gives an Inner with level 1, and computed stays 3 despite
    /// the 5 in the text.
    /// </summary>
    [Fact]
    public void ReadingKeepsWhatTheTextDoesNotName()
    {
        var player =
            PlainJson.Read<Player>("""{"flags":[false,false],"$type":"System.IO.FileInfo","unknown":{"a":[1]},"inner":{},"big":-1,"zname":null,"computed":5}""")!;

        Assert.Equal([false, false], player.flags);
        Assert.Equal((1, -1L, 0.1f), (player.inner!.level, player.big, player.rate));
        Assert.Equal(3, player.computed);
        Assert.Equal(2, player.grid[1][0]);
    }

    [Fact]
    public void EveryNumberComesBack()
    {
        // JSON has no number for NaN, and 0.1 + 0.2 comes back equal only if all 17 digits of
        // 0.30000000000000004 are written.
        var written = PlainJson.Write(new Real { small = Numbers.Smallest, broken = float.NaN, precise = 0.1 + 0.2, place = new(1, -2.5f) });
        var read = PlainJson.Read<Real>(written)!;
        Assert.Equal((Numbers.Smallest, float.NaN, 0.1 + 0.2, new Vector2(1, -2.5f)), (read.small, read.broken, read.precise, read.place));
    }

    [Theory]
    [InlineData("{\"big\":")]
    [InlineData("{\"big\":\"many\"}")]
    [InlineData("[]")]
    public void AMalformedTextFails(string text) => Assert.ThrowsAny<JsonException>(() => PlainJson.Read<Player>(text));

    /// <summary>A record within may have names that its owner has, too.</summary>
    [Fact]
    public void WhatFollowsADamagedPartIsStillRead()
    {
        var rest = new Purse();
        // The # spoils level, yet the gems and pearls after it still reach pig, and the gems of 5
        // goes to last, not to the outer record.
        Assert.True(PlainJson.Salvage(rest, """{"gems":77,"pig":{"level":#,"gems":12,"pearls":[1,2]},"last":{"level":3,"gems":5,"pearls":[]},"days":9}"""));
        // Of each list the longer one stays, whatever else is left of the record.
        PlainJson.Salvage(rest, """{"gems":70,"pig":{"pearls":[1]},"days"#""");
        // The second text sets gems to 70 and breaks at days, which therefore keeps its 9.
        Assert.Equal((70, 12, 2, 5, 9), (rest.gems, rest.pig.gems, rest.pig.pearls.Length, rest.last.gems, rest.days));
    }

    [Fact]
    public void AnEmptyTextIsNone() => Assert.Null(PlainJson.Read<Player>(" "));

    [Fact]
    public void TablesMayBeginWithAList() =>
        Assert.Equal([3, 1], PlainJson.Read<List<Inner>>("""[{"level":3},{}]""", JsonForm.Table)!.ConvertAll(inner => inner.level));

    public enum Kind { None, Some = 2 }

    public class Parent
    {
        public int parentField = 7;
    }

    public sealed class Player : Parent
    {
        public static int shared = 1;
        public string? zname;
        public Kind kind = Kind.Some;
        /// <summary>
        /// This is 2^53 + 1, which a double cannot hold, so a detour through double would change
        /// the last digit.
        /// </summary>
        public long big = 9007199254740993;
        public float rate = 0.1f;
        public List<Inner>? items;
        public int[][] grid = [[1], [2, 3]];
        public Inner? inner;
        public Dictionary<string, int> map = new() { ["b"] = 1, ["a"] = 2 };
        public List<bool> flags = [true];
        public string?[] names = [null, "a"];
        [LeftOut] public int computed = 3;
        public Action? listener;
        public int Property { get; set; } = 4;
    }

    public sealed class Inner
    {
        public int level = 1;
        public Inner? self;
    }

    public sealed class Purse
    {
        public int gems;
        public Pig pig = new();
        public Pig last = new();
        public int days;
    }

    public sealed class Pig
    {
        public int level;
        public int gems;
        public int[] pearls = [];
    }

    public sealed class Real
    {
        public float small;
        public float broken;
        public double precise;
        public Vector2 place;
    }
}
