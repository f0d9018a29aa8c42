/*
 * Sets out how JxJSONObject behaves as a value: lookups with defaults, conversions between kinds,
 * order of keys, sharing, equality and the written form. Many tests start from the same table,
 * which is read anew for each of them. Two rules run through the file: a null entry exists but
 * reads as absent, and a wrapper shares its raw value until Clone copies it through text.
 */
namespace Velvet.Tests.Foundation;

public sealed class JsonValueTests
{
    private readonly JxJSONObject table = JxJSON.Deserialize(
        """{"text":"12","part":"12.5","half":2.5,"more":3.5,"one":1,"TRUE":"TRUE","yes":"yes","bool":true,"none":null,"cut":1.50,"big":3000000000,"list":[]}""")!;

    [Fact]
    public void AbsentMeansTheDefault()
    {
        // The null entry is counted among the 12, though the lookups below treat it as missing.
        Assert.Equal(12, table.count);
        Assert.True(table["none"] == null);
        Assert.False(table.TryGet("none", out _));
        Assert.Equal(
            (7, 7, "x", 0.5f, true),
            (table.GetInt("none", 7), table.GetInt("gone", 7), table.GetString("gone", "x"), table.GetFloat("gone", 0.5f), table.GetBool("gone", true)));
        // Looking up a name in something that isn't a dictionary gives the default too.
        Assert.Equal(7, new JxJSONObject("text").GetInt("gone", 7));
        // A wrapper without a value equals null although the reference itself isn't null.
        Assert.True(new JxJSONObject() == null);
    }

    [Fact]
    public void KindsConvertByOneTable()
    {
        // Halves round to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
        Assert.Equal((12, 2, 4, 1), (table.GetInt("text"), table.GetInt("half"), table.GetInt("more"), table.GetInt("bool")));
        Assert.Equal((true, true, true), (table.GetBool("one"), table.GetBool("TRUE"), table.GetBool("half")));
        Assert.Equal(("True", "1.5", "1"), (table.GetString("bool"), table.GetString("cut"), table.GetString("one")));
        Assert.Equal((12.5, 1f, 3000000000L), (table.GetDouble("part"), table.GetFloat("one"), table.GetLong("big")));
        // The text "12.5" isn't rounded as the number 2.5 is; a text must itself be a whole
        // number.
        Assert.Throws<FormatException>(() => table.GetInt("part"));
        Assert.Throws<FormatException>(() => table.GetBool("yes"));
        // 3000000000 fits a long but exceeds int.MaxValue, 2147483647.
        Assert.Throws<OverflowException>(() => table.GetInt("big"));
        Assert.Throws<OverflowException>(() => table["big"]!.si);
        Assert.Throws<InvalidCastException>(() => table.GetInt("list"));
    }

    [Fact]
    public void ObjectsKeepTheirOrder()
    {
        var json = JxJSONObject.CreateDict();
        for (var i = 0; i < 20; i++) json.Add("k" + i, i);
        // Set on a known key keeps its place, while removing and adding k0 moves it to the end.
        // Renaming k0 does nothing because its value is null; renaming k1 puts "first" after
        // everything else.
        json.Set("k3", "three");
        json.Remove("k0");
        json.Add("k0", null);
        json.ChangeKeyName("k0", "never");
        json.ChangeKeyName("k1", "first");

        Assert.Equal(["k2", "k3", "k4"], json.dict!.Keys.Take(3));
        Assert.Equal(["k19", "k0", "first"], json.dict!.Keys.Skip(17));
        Assert.Equal(("three", 19, 1), (json["k3"]!.s, json.GetInt("k19"), json.GetInt("first")));
        Assert.Throws<KeyNotFoundException>(() => json.dict!["k1"]);
    }

    [Fact]
    public void ListsGrowToAPlace()
    {
        var json = JxJSONObject.CreateList();
        // Index -1 is ignored. Index 3 in an empty list fills 0 to 2 with null first, so after
        // "end" there are five entries. RemoveAt(0) leaves four, and RemoveAt(9) is ignored.
        json.Set(-1, 1);
        json.Set(3, 1);
        json.Add("end");
        json.RemoveAt(0);
        json.RemoveAt(9);
        Assert.Equal("""[null,null,1,"end"]""", json.ToString());
        Assert.True(json[4] == null);
    }

    [Fact]
    public void ValuesAreSharedUntilCloned()
    {
        var (outer, inner) = (JxJSONObject.CreateDict(), JxJSONObject.CreateDict());
        outer.Add("inner", inner);
        inner.Add("x", 1.0);
        var copy = outer.Clone()!;
        inner.Set("x", 2);

        // The outer table holds the same inner object, so it sees the later change; the copy
        // doesn't.
        Assert.Equal(2, outer["inner"]!.GetInt("x"));
        // On its way through text 1.0 was written as 1, and so came back as a long.
        Assert.Equal(1L, copy["inner"]!["x"]!.o);
        Assert.Same(copy["inner"]!["x"], copy["inner"]!["x"]);
    }

    [Fact]
    public void SameRawValueIsNotEqualValue()
    {
        var (a, b) = (JxJSON.Deserialize("5")!, JxJSON.Deserialize("5")!);
        // == asks whether both wrap the same raw object, Equals whether the values match. That is
        // why a new wrapper around the same o is equal by ==.
        Assert.False(a == b);
        Assert.True(a.Equals(b));
        Assert.True(new JxJSONObject(table.o) == table);
        Assert.True(new JxJSONObject(a.o) == a);
    }

    /// <summary>
    /// Doubles are written with 15 significant digits, so 0.1 + 0.2 gives 0.3 and 1000000000000.125
    /// ends in .13. Floats get 7, which turns 1000000.5 into 1000001. Negative zero loses its sign.
    /// </summary>
    [Theory]
    [InlineData(3.0, "3")]
    [InlineData(0.1 + 0.2, "0.3")]
    [InlineData(1e15, "1E+15")]
    [InlineData(1.5e15, "1.5E+15")]
    [InlineData(0.00001, "1E-05")]
    [InlineData(-0.0001, "-0.0001")]
    [InlineData(-12.0305, "-12.0305")]
    [InlineData(1234567.891, "1234567.891")]
    [InlineData(1000000000000.125, "1000000000000.13")]
    [InlineData(-0.0, "0")]
    [InlineData(0.1f, "0.1")]
    [InlineData(1000000.5f, "1000001")]
    [InlineData(1e7f, "1E+07")]
    [InlineData('"', "\"\\\"\"")]
    [InlineData(DayOfWeek.Friday, "\"Friday\"")]
    [InlineData(new[] { 1, 2 }, "[1,2]")]
    [InlineData("\u007f\ud83d\ude00", """
        "\u007f\ud83d\ude00"
        """)]
    public void WritesEveryKind(object raw, string expected) => Assert.Equal(expected, JxJSON.Serialize(raw, toUnicodeString: true));

    [Fact]
    public void ALoopMayRemoveAsItGoes()
    {
        var table = JxJSON.Deserialize("""{"a":1,"b":2,"c":3,"d":4}""")!;
        // Removing an entry must neither break the running loop nor make it skip the next key.
        foreach (var key in table.dict!.Keys)
            if (key != "c") table.Remove(key);
        Assert.Equal("""{"c":3}""", table.ToString());
    }

    [Fact]
    public void AnEntryIsComparedWithPlainValues()
    {
        var row = JxJSON.Deserialize("""{"type":"food","price":5,"new":true}""")!;
        Assert.True(row["type"] == "food" && row["price"] == 5 && row["new"] == true);
        // An absent entry can be compared with a plain value without a null check.
        Assert.True(row["type"] != "drink" && row["none"] != "food" && row["none"] == null && row["type"] != null);
    }

    [Fact]
    public void EveryKindCanBeAdded()
    {
        var json = JxJSONObject.CreateList();
        json.Add('c');
        json.Add((byte)1);
        // This is beyond the range of long and must still be written in full.
        json.Add(ulong.MaxValue);
        json.Add(0.1f);
        json.Add(DayOfWeek.Friday);
        json.Add(new List<bool> { true });
        json.Add(null);
        Assert.Equal("""["c",1,18446744073709551615,0.1,"Friday",[true],null]""", json.ToString());
    }

    [Fact]
    public void ReadNumbersAreWrittenAsTheyWere()
    {
        var random = new Random(1);
        for (var i = 0; i < 10_000; i++)
        {
            // At most 8 digits before the point and 5 after it stay within the 15 the writer
            // keeps.
            var number = Math.Round((random.NextDouble() - 0.5) * Math.Pow(10, random.Next(0, 9)), random.Next(0, 6));
            // Smaller numbers are written with an exponent, such as 1E-05, which the format below
            // doesn't produce.
            if (number is > -0.0001 and < 0.0001) continue;
            var text = number.ToString("0.######", JxJSON.numberFormat);
            Assert.Equal(text, JxJSON.Serialize(JxJSON.Deserialize(text)));
        }
    }
}
