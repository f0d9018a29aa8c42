using System.IO;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;
using Velvet.Sessions;

namespace Velvet.Desktop.Running;

/// <summary>
/// Much of what the system's lists, queries and readers do with the game's own types cannot be compiled ahead. The methods that play needs stand in a file,
/// which `tools first-methods` writes: they are compiled in the background once the start is over, so that no later picture waits for the compiler.
/// </summary>
internal static class FirstMethods
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Without the file, as in a build for tests, every method is compiled when it is called first.</summary>
    public static void CompileAfterStart(Window window)
    {
        var file = Path.Combine(AppContext.BaseDirectory, "first-methods.txt");
        if (File.Exists(file)) window.Drawn += Begin;

        void Begin()
        {
            if (Scenes.Active.Name == LoadSceneUtility.StartScene || Scenes.Active.Name == Scenes.Names.First()) return;
            window.Drawn -= Begin;
            new Thread(() => Guarded.Call(() => Compile(File.ReadLines(file)))) { IsBackground = true }.Start();
        }
    }

    /// <summary>A type stands on a line of its own, then its methods, each behind a tab and before the types that it is called with.</summary>
    /// <returns>How many methods were found. What the game or the system no longer has is left out.</returns>
    internal static int Compile(IEnumerable<string> lines)
    {
        var (found, types, methods) = (0, Array.Empty<RuntimeTypeHandle>(), Array.Empty<MethodBase>());
        foreach (var line in lines)
        {
            if (line[0] != '\t')
            {
                var type = Type.GetType(line);
                types = HandlesOf(type?.GetGenericArguments() ?? []);
                methods = [.. type?.GetConstructors(Own) ?? [], .. type?.GetMethods(Own) ?? []];
                continue;
            }
            var parts = line.Split('\t');
            var arguments = Array.ConvertAll(parts[2..], Type.GetType);
            // A method that is written out loads all types that it names, so only those are that may be meant.
            var method = Array.Find(methods, method => parts[1].Contains(method.Name) && method.ToString() == parts[1]);
            if (method is null || arguments.Contains(null)) continue;
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. types, .. HandlesOf(arguments!)]);
            found++;
        }
        return found;
    }

    private static RuntimeTypeHandle[] HandlesOf(Type[] types) => Array.ConvertAll(types, static type => type.TypeHandle);
}
