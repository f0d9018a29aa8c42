/*
 * Builds small products in a temporary repository and watches which are made anew, kept, cleared
 * away or tried again. The constructor points the static Repository.Root and ProductStore.Folder
 * at a fresh folder, and Dispose puts the old values back. Build sends products through a
 * BuildContext and leaves in made the names whose work was really run; CountingCheck does the same
 * for Faultless by counting its runs.
 */
using System.IO;
using Velvet.Tools;
using Velvet.Tools.Build;
using Velvet.Tools.Checks;

namespace Velvet.Tests;

public sealed class BuildTests : IDisposable
{
    private readonly (string Root, string Store) before = (Repository.Root, ProductStore.Folder);
    private readonly List<string> made = [];

    public BuildTests()
    {
        Repository.Root = Directory.CreateTempSubdirectory("velvet-build-").FullName;
        ProductStore.Folder = Path.Combine(Repository.Root, "store");
        Write("content/a/one.txt", "1");
        Write("content/b/two.txt", "2");
    }

    public void Dispose()
    {
        // This has to come first, while Repository.Root still names the temporary folder; after
        // the next line it would name the earlier root.
        Directory.Delete(Repository.Root, recursive: true);
        (Repository.Root, ProductStore.Folder) = before;
    }

    [Fact]
    public void OnlyWhatChangedIsMadeAgain()
    {
        Build("a", "b");
        Assert.Equal(["a", "b"], made.Order());

        Build("a", "b");
        Assert.Empty(made);

        Write("content/b/two.txt", "22");
        Build("a", "b");
        Assert.Equal(["b"], made);

        // What was made before is kept, also for other copies of the repository.
        File.Delete(Path.Combine(Repository.Built, "a.out"));
        // a.out is gone but its input is unchanged, so it comes back from the store without its
        // work being run: made stays empty.
        Build("a", "b");
        Assert.Empty(made);
        Assert.Equal(["a.out", "b.out"], BuiltFiles().Order());
    }

    [Fact]
    public void WhatNobodyMakesAnyMoreIsClearedAway()
    {
        Build("a", "b");
        Build("b");
        Assert.Equal(["b.out"], BuiltFiles());
    }

    [Fact]
    public void AFailedProductIsCountedAndTriedAgain()
    {
        var context = new BuildContext();
        // Run counts the exception instead of passing it on, and the failure is not remembered as
        // done.
        context.Make("a", ["content/a"], _ => throw new InvalidDataException("damaged"));
        Assert.Equal(new BuildResult(0, 1), context.Run());

        Build("a");
        Assert.Equal(["a"], made);
    }

    [Fact]
    public void WhatCannotBeKeptForOthersIsMadeAllTheSame()
    {
        // The path of a file cannot serve as a folder, so the store can keep nothing; the second
        // build still finds its product in place.
        ProductStore.Folder = Path.Combine(Repository.Content, "a", "one.txt");
        Build("a");
        Build("a");
        Assert.Empty(made);
    }

    [Fact]
    public void ABuildThatWasBrokenOffLeavesNoHalfFiles()
    {
        var stamps = Path.Combine(Repository.Root, ".build", "content.stamps");
        Build("a");
        Write("content/a/one.txt", "11");
        var context = new BuildContext();
        var meanwhile = "";
        context.Make("a", ["content/a"], product =>
        {
            File.WriteAllText(product.Output("a.out"), "half");
            // Takes the stamps in the middle of the work, as a build broken off here would leave
            // them.
            meanwhile = File.ReadAllText(stamps);
        });
        context.Run();

        // With these stamps and the first input "1" back, a.out holds "half" from the input "11".
        // If the stamps still vouched for a.out, the build would skip it and "half" would stay.
        File.WriteAllText(stamps, meanwhile);
        Write("content/a/one.txt", "1");
        Build("a");
        Assert.Equal("", File.ReadAllText(Path.Combine(Repository.Built, "a.out")));
    }

    [Fact]
    public void OnlyWhatChangedOrHadAFaultIsCheckedAgain()
    {
        var check = new CountingCheck();
        Faultless.Run(check);
        Faultless.Run(check);
        Assert.Equal(1, check.Runs);

        Write("content/a/one.txt", "fault");
        Assert.Single(Faultless.Run(check));
        // Nothing changed since the last run, but a fault is not remembered as passed: 1 run
        // before and 2 here make 3.
        Assert.Single(Faultless.Run(check));
        Assert.Equal(3, check.Runs);
    }

    private void Build(params string[] names)
    {
        made.Clear();
        var context = new BuildContext();
        foreach (var name in names)
            context.Make(name, [$"content/{name}"], product =>
            {
                // The lock keeps the list whole if products are made on several threads.
                lock (made) made.Add(name);
                File.WriteAllText(product.Output(name + ".out"), "");
            });
        context.Run();
    }

    private static IEnumerable<string> BuiltFiles() => new DirectoryInfo(Repository.Built).EnumerateFiles("*", SearchOption.AllDirectories).Select(f => f.Name);

    private static void Write(string file, string text)
    {
        var path = Path.Combine(Repository.Root, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private sealed class CountingCheck : ICheck
    {
        public int Runs { get; private set; }
        public IReadOnlyList<string> Inputs => ["content/a"];

        public IEnumerable<Fault> Run()
        {
            Runs++;
            var text = File.ReadAllText(Path.Combine(Repository.Content, "a", "one.txt"));
            return text == "fault" ? [new("one.txt", text)] : [];
        }
    }
}
