/*
 * Checks that PlayerPrefsUtils keeps the settings of an owner as one JSON text in Preferences,
 * under the short name of the owner type, and that an unreadable text counts as empty.
 */
namespace Velvet.Tests.Foundation;

public sealed class PlayerPrefsTests
{
    private sealed class Owner;

    [Fact]
    public void OneEntryHoldsAllSettingsOfAnOwner()
    {
        // Preferences outlive a single test, so an entry left by another one has to go first.
        Preferences.Delete("Owner");
        Assert.Null(PlayerPrefsUtils<Owner>.Get<string>("code", null));
        PlayerPrefsUtils<Owner>.Set("code", "de");
        PlayerPrefsUtils<Owner>.Set("rate", 3.0);
        PlayerPrefsUtils<Owner>.Set("code", "é");
        // Setting code again keeps its place before rate, and 3.0 is written as 3 but still reads
        // back as a double.
        Assert.Equal("""{"code":"\u00e9","rate":3}""", Preferences.GetText("Owner"));
        Assert.Equal("é", PlayerPrefsUtils<Owner>.Get("code", ""));
        Assert.Equal(3.0, PlayerPrefsUtils<Owner>.Get("rate", 0.0));
        // A stored value of another type throws; the default is only for a missing one.
        Assert.Throws<InvalidCastException>(() => PlayerPrefsUtils<Owner>.Get("code", 1L));

        PlayerPrefsUtils<Owner>.Clear(save: true);
        Assert.Equal("en", PlayerPrefsUtils<Owner>.Get("code", "en"));
    }

    [Theory]
    [InlineData("{\"code\"")]
    [InlineData("[1]")]
    [InlineData("{\"code\":1x}")]
    public void ADamagedEntryStartsAfresh(string entry)
    {
        Preferences.SetText("Owner", entry);
        Assert.Equal("en", PlayerPrefsUtils<Owner>.Get("code", "en"));
        // The first write replaces the whole damaged text.
        PlayerPrefsUtils<Owner>.Set("code", "de");
        Assert.Equal("""{"code":"de"}""", Preferences.GetText("Owner"));
    }
}
