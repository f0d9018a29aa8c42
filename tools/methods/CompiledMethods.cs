using System.Diagnostics.Tracing;
using System.IO;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Velvet.Tools.Methods;

/// <summary>Hears which methods the runtime has to compile while another program runs, and writes them into a file when that ends.</summary>
internal sealed partial class CompiledMethods : EventListener
{
    /// <summary>Names the file to the other program.</summary>
    public const string FileVariable = "VELVET_COMPILED_METHODS";

    private const string Runtime = "Microsoft-Windows-DotNETRuntime";
    private const EventKeywords Compiler = (EventKeywords)0x10;

    /// <summary>A flag of methods that are made in play, without a type to find them by.</summary>
    private const uint Dynamic = 1;

    /// <summary>The highest tier of a first compilation. Those above it are for what is called often.</summary>
    private const uint FirstTiers = 3;

    private readonly HashSet<nint> handles = [];

    public static void Watch()
    {
        var methods = new CompiledMethods();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => methods.Write(Environment.GetEnvironmentVariable(FileVariable)!);
    }

    protected override void OnEventSourceCreated(EventSource source)
    {
        if (source.Name == Runtime) EnableEvents(source, EventLevel.Verbose, Compiler);
    }

    protected override void OnEventWritten(EventWrittenEventArgs told)
    {
        if (told.EventName?.StartsWith("MethodLoadVerbose", StringComparison.Ordinal) != true) return;
        var (handle, flags) = ((ulong)told.Payload![0]!, (uint)told.Payload[5]!);
        if ((flags & Dynamic) != 0 || TierOf(flags) > FirstTiers) return;
        lock (handles) handles.Add((nint)handle);
    }

    private static uint TierOf(uint flags) => flags >> 7 & 7;

    private void Write(string file)
    {
        lock (handles)
        {
            var types = handles.Select(MethodAt)
                .Where(static method => method.DeclaringType?.Assembly != typeof(CompiledMethods).Assembly)
                .GroupBy(static method => NameOf(method.DeclaringType!))
                .OrderBy(static type => type.Key, StringComparer.Ordinal);
            File.WriteAllLines(file, types.SelectMany(static type => type.Select(LineOf).Order(StringComparer.Ordinal).Prepend(type.Key)));
        }
    }

    /// <summary>Only the runtime's own way leads from a handle to a method of a generic type.</summary>
    private static MethodBase MethodAt(nint handle)
    {
        const BindingFlags hidden = BindingFlags.Instance | BindingFlags.Static | BindingFlags.NonPublic;
        var found = typeof(RuntimeMethodHandle).GetMethod("GetMethodInfo", hidden)!.Invoke(RuntimeMethodHandle.FromIntPtr(handle), null)!;
        var resolve = typeof(object).Assembly.GetType("System.RuntimeType")!.GetMethod("GetMethodBase", hidden, [found.GetType().GetInterface("IRuntimeMethodInfo")!])!;
        return (MethodBase)resolve.Invoke(null, [found])!;
    }

    private static string LineOf(MethodBase method) => method is MethodInfo { IsGenericMethod: true } generic
        ? $"\t{generic.GetGenericMethodDefinition()}\t{string.Join('\t', generic.GetGenericArguments().Select(NameOf))}"
        : $"\t{method}";

    private static string NameOf(Type type) => Surplus().Replace(type.AssemblyQualifiedName!, "");

    /// <summary>What a type is found without: versions, and the assembly that is always searched.</summary>
    [GeneratedRegex(@"(, System\.Private\.CoreLib)?, Version=[^\]]*?, PublicKeyToken=\w+")]
    private static partial Regex Surplus();
}
