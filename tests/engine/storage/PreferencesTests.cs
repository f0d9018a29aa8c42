/*
 * Checks that preferences outlast restarts, damage and disk faults. They are held in memory and in
 * two files, preferences.txt and its copy, and World.Begin plays the restart that drops the former
 * and reads the latter. The tests cut, lock, remove or alter the files between a change and a
 * restart, then compare the values. Some also call Files directly, for its logging and its way of
 * replacing a file.
 */
using System.Globalization;
using System.IO;

namespace Velvet.Tests;

public sealed class PreferencesTests
{
    /// <summary>
    /// Each test gets its own folder, and the initialiser makes it the shared player folder before
    /// any preference is touched.
    /// </summary>
    private readonly string folder = Folders.PlayerData = Directory.CreateTempSubdirectory("velvet-tests-").FullName;

    [Fact]
    public void ValuesSurviveARestart()
    {
        // The file holds one value per line with tabs between the fields, so tabs, quotes, line
        // breaks and a literal backslash with n must all be told apart when read.
        Preferences.SetText("name", "Zoë\t\"\\n\"\n\r");
        Preferences.SetInt("coins", 3);
        // The lowest int has no positive counterpart, so reading digits first and negating
        // afterwards would overflow.
        Preferences.SetInt("coins", -2147483648);
        Preferences.SetFloat("rate", 0.1f);
        Preferences.SetInt("gone", 1);
        Preferences.Delete("gone");
        // The empty name is allowed and must not spoil the lines of the others.
        Preferences.SetInt("", 1);
        Preferences.Delete("");

        World.Begin();

        Assert.Equal("Zoë\t\"\\n\"\n\r", Preferences.GetText("name"));
        Assert.Equal(-2147483648, Preferences.GetInt("coins"));
        Assert.Equal(0.1f, Preferences.GetFloat("rate"));
        Assert.False(Preferences.Has("gone"));
        Assert.Equal(7, Preferences.GetInt("gone", 7));

        Preferences.DeleteAll();
        World.Begin();
        Assert.False(Preferences.Has("name"));
    }

    [Theory]
    [InlineData("preferences.txt", "preferences.copy.txt")]
    [InlineData("preferences.copy.txt", "preferences.txt")]
    public void AFileCutAnywhereLosesNothing(string cut, string whole)
    {
        // The last of ten values must win, so an older level in a shortened file cannot pass as
        // the current one.
        for (var i = 0; i < 10; i++) Preferences.SetInt("level", i);
        Preferences.SetText("last", "word");
        var written = File.ReadAllBytes(Path.Combine(folder, whole));
        for (var length = 0; length < written.Length; length++)
        {
            // Both files are set up anew for each length, because the restart before has repaired
            // them.
            File.WriteAllBytes(Path.Combine(folder, whole), written);
            // Cuts at bytes, not lines. The rest may look valid, such as "wor" for "word", and
            // must still lose to the whole file.
            File.WriteAllBytes(Path.Combine(folder, cut), written[..length]);
            World.Begin();
            Assert.Equal((9, "word"), (Preferences.GetInt("level"), Preferences.GetText("last")));
            // Reading also mends the damaged file, so that two good ones exist again.
            Assert.Equal(File.ReadAllBytes(Path.Combine(folder, whole)), File.ReadAllBytes(Path.Combine(folder, cut)));
        }
    }

    [Fact]
    public void ACutThatBothFilesShareCostsOnlyItsLine()
    {
        foreach (var name in new[] { "preferences.txt", "preferences.copy.txt" }) File.WriteAllText(Path.Combine(folder, name), "int\tcoins\t5\nint\tlev");
        World.Begin();
        Assert.Equal(5, Preferences.GetInt("coins"));
        // Appended directly to the torn rest, this line would run together with "int lev" and be
        // lost at the next start.
        Preferences.SetInt("level", 3);
        World.Begin();
        Assert.Equal((5, 3), (Preferences.GetInt("coins"), Preferences.GetInt("level")));
    }

    /// <summary>The next change brings back all values, not only itself.</summary>
    [Fact]
    public void FilesThatWereTakenAwayMeanwhileCostNothing()
    {
        Preferences.SetInt("coins", 5);
        foreach (var name in new[] { "preferences.txt", "preferences.copy.txt" }) File.Delete(Path.Combine(folder, name));
        Preferences.SetInt("level", 3);
        World.Begin();
        Assert.Equal((5, 3), (Preferences.GetInt("coins"), Preferences.GetInt("level")));
    }

    /// <summary>The disk was full for a moment.</summary>
    [Fact]
    public void WhatCouldNotBeWrittenComesWithTheNextChange()
    {
        Preferences.SetInt("coins", 5);
        string[] files = [Path.Combine(folder, "preferences.txt"), Path.Combine(folder, "preferences.copy.txt")];
        // Opened without sharing, both files refuse other access, so the 6 stays in memory at
        // first. The later change of level has to bring it along.
        var obstacles = Array.ConvertAll(files, static file => File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None));
        Preferences.SetInt("coins", 6);
        foreach (var obstacle in obstacles) obstacle.Dispose();
        Preferences.SetInt("level", 3);
        World.Begin();
        Assert.Equal((6, 3), (Preferences.GetInt("coins"), Preferences.GetInt("level")));
    }

    /// <summary>It still has the old values then, and may be longer than the file with the new ones.</summary>
    [Fact]
    public void AFileThatCouldNotBeReadOnceDoesNotBringOldValuesBack()
    {
        for (var i = 0; i < 5; i++) Preferences.SetInt("coins", i);
        using (File.Open(Path.Combine(folder, "preferences.txt"), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            World.Begin();
            // The first file is locked, so the 4 can only come from the copy.
            Assert.Equal(4, Preferences.GetInt("coins"));
        }
        Preferences.SetInt("coins", 99);
        World.Begin();
        Assert.Equal(99, Preferences.GetInt("coins"));
    }

    [Fact]
    public void WhatIsDamagedInOneFileIsReadInTheOther()
    {
        Preferences.SetInt("coins", 5);
        Preferences.SetInt("level", 3);
        // Each file now lacks one of the two names, so neither is enough alone and the values must
        // be gathered from both.
        foreach (var (name, whole, damaged) in new[] { ("preferences.txt", "coins", "cains"), ("preferences.copy.txt", "level", "lavel") })
        {
            var file = Path.Combine(folder, name);
            File.WriteAllText(file, File.ReadAllText(file).Replace(whole, damaged));
        }
        World.Begin();
        Assert.Equal((5, 3), (Preferences.GetInt("coins"), Preferences.GetInt("level")));
    }

    /// <summary>What is tried every few seconds would fill the log.</summary>
    [Fact]
    public void AFaultIsLoggedOnceUntilItGoesWell()
    {
        List<string> told = [];
        Action<string, string, LogKind> hear = (text, _, _) => told.Add(text);
        var file = Path.Combine(folder, "file");
        Log.Written += hear;
        for (var round = 0; round < 2; round++)
        {
            Directory.CreateDirectory(file);
            // A folder under the file's name makes each read fail. Three failures give one message
            // per round.
            for (var i = 0; i < 3; i++) Assert.False(Files.TryRead(file, out _));
            Directory.Delete(file);
            // Success ends the silence, so the second round is logged again: two messages in all.
            Assert.True(Files.WriteText(file, "") && Files.TryRead(file, out _) && Files.Delete(file));
        }
        Log.Written -= hear;
        Assert.Equal(2, told.Count);
    }

    /// <summary>A folder in the place of a file can be read by nobody.</summary>
    [Fact]
    public void WhatCannotBeReadIsNotWrittenOver()
    {
        Preferences.SetInt("coins", 5);
        string[] files = [Path.Combine(folder, "preferences.txt"), Path.Combine(folder, "preferences.copy.txt")];
        foreach (var file in files)
        {
            File.Move(file, file + ".away");
            Directory.CreateDirectory(file);
        }
        World.Begin();
        // TryOpen tells that the values are unknown; the 0 is merely the default, not a stored
        // value.
        Assert.Equal((false, 0), (Preferences.TryOpen(), Preferences.GetInt("coins")));
        // Neither this change nor Save may count while the files cannot be read. Otherwise the 1
        // would replace the 5 that returns below.
        Preferences.SetInt("coins", 1);
        Preferences.Save();
        foreach (var file in files)
        {
            Directory.Delete(file);
            File.Move(file + ".away", file);
        }
        // The tuple is evaluated from left to right, so TryOpen reads the restored files before
        // GetInt asks, without a restart.
        Assert.Equal((true, 5), (Preferences.TryOpen(), Preferences.GetInt("coins")));
    }

    [Fact]
    public void NumbersReadTheSameUnderEveryCulture()
    {
        var before = CultureInfo.CurrentCulture;
        try
        {
            // Under this culture -1234.5 would be written as "~1234,5", which the invariant
            // culture cannot read back.
            CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NegativeSign = "~" } };
            Preferences.SetFloat("rate", -1234.5f);
            Preferences.SetInt("coins", -12);
            CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
            World.Begin();
            Assert.Equal((-1234.5f, -12), (Preferences.GetFloat("rate"), Preferences.GetInt("coins")));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void AFileIsReplacedWholeOrNotAtAll()
    {
        // Backslashes must work as separators on each system; the folder made below with
        // Path.Combine is the same one.
        var file = folder + "\\saves\\player.txt";
        Assert.True(Files.WriteText(file, "old", withMark: true));
        // New content goes to a neighbour ending in ".new" first. A folder in its place stops the
        // write before the old file is touched.
        Directory.CreateDirectory(Path.Combine(folder, "saves", "player.txt.new"));
        Assert.False(Files.WriteText(file, "new"));
        Assert.Equal("old", Files.ReadText(file));
    }
}
