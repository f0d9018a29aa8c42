using Velvet.Tools.Methods;

/// <summary>The runtime looks for this name, outside of all namespaces, in what DOTNET_STARTUP_HOOKS names, and calls it before the program.</summary>
internal static class StartupHook
{
    public static void Initialize() => CompiledMethods.Watch();
}
