/*
 * Gives LessonsCheck.FaultsOf a lesson of two steps, 101 and 102, and compares all its faults,
 * joined into one string. Each case changes step 101 alone, so a second fault would fail it as
 * well. Step 102 leads to 201, which no case reports although there is no such step.
 */
using Velvet.GridCore;
using Velvet.Tools.Checks;

namespace Velvet.Tests;

public sealed class LessonsCheckTests
{
    [Theory]
    [InlineData("", "")]
    [InlineData(""" "tutoIndex": 102, "nextIndex": 201 """, "step 102 is there 2 times")]
    [InlineData(""" "nextIndex": 101 """, "step 101 leads back to 101")]
    [InlineData(""" "nextIndex": 105 """, "step 101 leads to 105, which is not there")]
    [InlineData(""" "tutoType": 5, "touchDelay": -1 """, "step 101 waits for a touch that cannot come")]
    [InlineData(""" "gameObjNames": ["targte"] """, "step 101 lights \"targte\", which is not there")]
    [InlineData(""" "desc": "grid-101" """, "step 101 says \"grid-101\", which is no text")]
    public void ALessonComesToItsEnd(string change, string fault)
    {
        // Only "words", which both steps say by default, counts as a text here.
        var steps = new[] { Step(101, change), Step(102, """ "nextIndex": 201 """) };
        Assert.Equal(fault, string.Join("; ", LessonsCheck.FaultsOf(steps, static text => text == "words")));
    }

    /// <summary>A step that leads to the next one and says something, but for what the change says.</summary>
    private static TutorStep Step(int number, string change)
    {
        var row = JxJSON.Deserialize($$"""
            { "id": 1, "tutoIndex": {{number}}, "nextIndex": {{number + 1}}, "resetIndex": 102, "actLv": 18, "actScene": "level", "tutoType": 0, "desc": "words" }
            """)!;
        // Members of the change replace those of the row, so { "nextIndex": 101 } makes step 101
        // lead to itself.
        foreach (var (key, value) in JxJSON.Deserialize($"{{ {change} }}").Members()) row.Set(key, value);
        return new(row);
    }
}
