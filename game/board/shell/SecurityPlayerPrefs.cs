using System;

namespace Velvet.BoardCore;

/// <summary>Preferences that cannot be read or changed by hand.</summary>
public static class SecurityPlayerPrefs
{
    public static string GetString(string key, string defaultValue) => throw new NotImplementedException();
    public static void SetString(string key, string value) => throw new NotImplementedException();
    public static bool GetBool(string key, bool defaultValue) => throw new NotImplementedException();
    public static void SetBool(string key, bool value) => throw new NotImplementedException();
}
