using System.Collections.Concurrent;
using System.IO;
using System.Threading;
using System.Threading.Tasks;

namespace Velvet.Tools.Build;

/// <summary>Collects what the steps declare, makes what is out of date, and clears away what nobody makes any more.</summary>
public sealed class BuildContext
{
    private readonly List<Product> products = [];
    private readonly Dictionary<string, string> copies = [];

    /// <summary>
    /// Declares a product. The inputs are files and folders below the repository; name the folder of
    /// the recipe's own source among them, so that a changed recipe makes the product again.
    /// </summary>
    public void Make(string name, IReadOnlyList<string> inputs, Action<Product> make) => products.Add(new Product(name, inputs, make));

    /// <summary>Declares a file that the game reads as it stands.</summary>
    public void Copy(string source, string file) => copies[file] = source;

    /// <summary>Brings everything declared up to date.</summary>
    public BuildResult Run()
    {
        var stamps = Stamps.Load("content");
        int made = 0, failed = 0;
        var due = products.AsParallel().Select(static product => (Product: product, Stamp: Stamps.Of(product.Inputs)))
            .Where(one => !stamps.IsCurrent(one.Product.Name, one.Stamp)).ToList();
        // A build that is broken off leaves half a file. What is due is forgotten before, or that file would pass for the one that was there.
        stamps.KeepOnly(products.Except(due.Select(static one => one.Product)).Select(static product => product.Name));
        if (due.Count > 0) stamps.Save();
        // Some products take half a minute: a thread that is free takes the next one, and none gets a fixed share of them.
        Parallel.ForEach(Partitioner.Create(due, EnumerablePartitionerOptions.NoBuffering), new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, one =>
        {
            var (product, stamp) = one;
            try
            {
                if (!ProductStore.TryTake(product, stamp))
                {
                    product.Make();
                    ProductStore.Keep(product, stamp);
                }
                stamps.Set(product.Name, stamp, product.Files);
                Interlocked.Increment(ref made);
                Console.WriteLine($"  {product.Name}");
            }
            // On a full disk all others would fail, too.
            catch (Exception e) when (e.GetType() != typeof(IOException))
            {
                Interlocked.Increment(ref failed);
                Console.Error.WriteLine($"  {product.Name}: {e.GetBaseException().Message}");
            }
        });
        made += copies.Count(copy => CopyIfChanged(copy.Value, Path.Combine(Repository.Built, copy.Key)));

        stamps.Save();
        if (failed == 0) Clear(stamps);
        ProductStore.Tidy();
        return new BuildResult(made, failed);
    }

    private static bool CopyIfChanged(string source, string target)
    {
        var from = new FileInfo(source);
        var to = new FileInfo(target);
        if (to.Exists && to.Length == from.Length && to.LastWriteTimeUtc == from.LastWriteTimeUtc) return false;

        to.Directory!.Create();
        from.CopyTo(target, overwrite: true);
        File.SetLastWriteTimeUtc(target, from.LastWriteTimeUtc);
        return true;
    }

    private void Clear(Stamps stamps)
    {
        if (!Directory.Exists(Repository.Built)) return;
        var wanted = stamps.Files.Concat(copies.Keys).ToHashSet();
        foreach (var path in Directory.EnumerateFiles(Repository.Built, "*", SearchOption.AllDirectories))
            if (!wanted.Contains(Repository.Relative(Repository.Built, path))) File.Delete(path);
    }
}

/// <summary>How many products and files were made, and how many could not be.</summary>
public readonly record struct BuildResult(int Made, int Failed);
