/*
 * Exercises FileUtil on real files in a temporary folder that each test gets for itself. Much of
 * it concerns the side file next to a save, which a write goes through before it replaces the
 * save. The tests put whole, cut or blocked side files there by hand and check what a read
 * returns. The rest covers size texts, renaming and copying folders.
 */
using System.IO;
using tallowkit;

namespace Velvet.Tests.Foundation;

public sealed class FileTests
{
    private readonly string folder = Directory.CreateTempSubdirectory("velvet-tests-").FullName;

    private string Save => Path.Combine(folder, "save.db");
    /// <summary>
    /// The suffix must match the one FileUtil uses, or the side files placed by hand would go
    /// unnoticed.
    /// </summary>
    private string Side => Save + "_temp";

    [Fact]
    public void ASafeWriteReplacesTheFileInOneStep()
    {
        Assert.True(FileUtil.SafeWriteAllText(Save, "old é"));
        Assert.True(FileUtil.SafeWriteAllText(Save, "new é"));
        Assert.Equal("new é", FileUtil.SafeReadAllText(Save));
        // After a successful write no side file is left over.
        Assert.Equal([Save], Directory.GetFiles(folder));

        // A folder at the side file's path makes the write fail before it reaches the save, which
        // keeps its old text.
        Directory.CreateDirectory(Side);
        Assert.False(FileUtil.SafeWriteAllText(Save, "newer"));
        Assert.Equal("new é", FileUtil.SafeReadAllText(Save));
        Assert.False(FileUtil.SafeWriteAllText(Path.Combine(folder, "missing", "save.db"), "text"));
        Assert.False(Directory.Exists(Path.Combine(folder, "missing")));
    }

    [Fact]
    public void TheSideFileStandsInForAMissingOne()
    {
        Assert.Null(FileUtil.SafeReadAllBytes(Save));
        File.WriteAllText(Side, "side");
        Assert.Equal("side"u8.ToArray(), FileUtil.SafeReadAllBytes(Save));
        File.WriteAllText(Save, "save");
        Assert.Equal("save", FileUtil.SafeReadAllText(Save));
    }

    private sealed class Request
    {
        public string cmd = "";
        public long time;
        public float share;
        public Request? inner;
    }

    [Fact]
    public void ListsOfRecordsSurviveABrokenWrite()
    {
        Assert.Empty(FileUtil.SafeBinartFormatterReadList<Request>(Save));
        File.WriteAllText(Save, "");
        Assert.Empty(FileUtil.SafeBinartFormatterReadList<Request>(Save));

        // Quotes, a non-ASCII letter, the largest long, NaN and a nested record are values a text
        // format easily loses.
        List<Request> written = [new() { cmd = "visit \"é\"", time = long.MaxValue, share = float.NaN, inner = new() { cmd = "in" } }];
        Assert.True(FileUtil.SafeBinaryFormatterWrite(Save, written));
        Assert.Equivalent(written, FileUtil.SafeBinartFormatterReadList<Request>(Save), strict: true);

        var whole = File.ReadAllBytes(Save);
        // A side file cut at any of these lengths is passed over, and the one record in the save
        // is returned.
        foreach (var length in new[] { 0, 1, whole.Length / 2, whole.Length - 1 })
        {
            File.WriteAllBytes(Side, whole[..length]);
            Assert.Single(FileUtil.SafeBinartFormatterReadList<Request>(Save));
        }

        // A complete side file with two records is read although the save still holds one.
        FileUtil.WriteObject<List<Request>>(Side, [.. written, .. written]);
        Assert.Equal(2, FileUtil.SafeBinartFormatterReadList<Request>(Save).Count);
        // The next write breaks as well.
        File.WriteAllBytes(Side, whole[..1]);
        // The side file is broken again, so the two records can come from the save alone: the read
        // before must have moved them there.
        Assert.Equal(2, FileUtil.SafeBinartFormatterReadList<Request>(Save).Count);
    }

    [Fact]
    public void TextsAreObjectsToo()
    {
        Assert.Null(FileUtil.SafeBinartFormatterReadText(Save));
        FileUtil.SafeBinaryFormatterWrite(Save, "one\ntwo");
        Assert.Equal("one\ntwo", FileUtil.SafeBinartFormatterReadText(Save));
        // Content of another type gives null rather than an exception.
        Assert.Null(FileUtil.ReadObject<List<string>>(Save));
    }

    /// <summary>
    /// The unit changes before 1024 is reached: 1023 / 1024 is 0.999, shown as 1.0 KB.
    /// long.MinValue has no positive counterpart, so simply negating it would overflow; divided by
    /// 2^60 it is -8 EB.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "0.0 Bytes")]
    [InlineData(999, 1, "999.0 Bytes")]
    [InlineData(1023, 1, "1.0 KB")]
    [InlineData(1000000, 1, "976.6 KB")]
    [InlineData(-2048, 2, "-2.00 KB")]
    [InlineData(long.MinValue, 0, "-8 EB")]
    public void SizesHaveTheirUnit(long value, int places, string expected) => Assert.Equal(expected, FileUtil.SizeSuffix(value, places));

    [Fact]
    public void RenamesWhatIsThere()
    {
        File.WriteAllText(Save, "text");
        Assert.True(FileUtil.RenameFile(Save, "other.db"));
        // A folder can be renamed too, even with a slash at its end. From here on the path in the
        // field no longer exists, so the last rename returns false.
        Assert.True(FileUtil.RenameFile(folder + "/", Path.GetFileName(folder) + "-moved"));
        Assert.Equal("text", File.ReadAllText(Path.Combine(folder + "-moved", "other.db")));
        Assert.False(FileUtil.RenameFile(Save, "x"));
    }

    [Fact]
    public void ASyncedCopyIsTheSame()
    {
        var (from, to) = (Path.Combine(folder, "a"), Path.Combine(folder, "b"));
        // The inner folder repeats the name of the source folder, which would confuse a copy that
        // replaces names within paths. From the source, one.txt.meta is skipped. In the target,
        // old, two.txt and gone.txt.meta have no counterpart and are deleted, but
        // in/a/one.txt.meta stays because its one.txt exists in the source.
        foreach (var file in new[] { "a/in/a/one.txt", "a/one.txt.meta", "b/old/old.txt", "b/two.txt", "b/in/a/one.txt.meta", "b/gone.txt.meta" })
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, file))!);
            File.WriteAllText(Path.Combine(folder, file), file);
        }
        FileUtil.CopyDirectory(from, to, skipMetaFile: true, sync: true);

        var left = Directory.GetFiles(to, "*", SearchOption.AllDirectories);
        // GetFiles promises no order, and the checks below go by index.
        Array.Sort(left, StringComparer.Ordinal);
        Assert.Equal([Path.Combine(to, "in/a/one.txt"), Path.Combine(to, "in/a/one.txt.meta")], left);
        Assert.True(FileUtil.FileEquals(Path.Combine(from, "in/a/one.txt"), left[0]));
        Assert.False(FileUtil.FileEquals(left[0], left[1]));

        // A target inside the source would be copied into itself, and syncing into the parent
        // would delete the source as something extra.
        Assert.Throws<ArgumentException>(() => FileUtil.CopyDirectory(from, Path.Combine(from, "in")));
        Assert.Throws<ArgumentException>(() => FileUtil.CopyDirectory(from, folder, sync: true));
    }

    /// <summary>
    /// Path.Combine would take a name with a leading slash as a full path and drop the folder.
    /// </summary>
    [Fact]
    public void ANameWithASlashStaysInThePlayersFolder() => Assert.Equal(Util.GetFilePath("a.txt"), Util.GetFilePath("/a.txt"));
}
