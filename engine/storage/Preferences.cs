using System;

namespace VelvetEngine;

/// <summary>Small values that survive restarts, by key.</summary>
public static class Preferences
{
    public static string GetText(string key, string otherwise = "") => throw new NotImplementedException();
    public static int GetInt(string key, int otherwise = 0) => throw new NotImplementedException();
    public static float GetFloat(string key, float otherwise = 0) => throw new NotImplementedException();
    public static void SetText(string key, string value) => throw new NotImplementedException();
    public static void SetInt(string key, int value) => throw new NotImplementedException();
    public static void SetFloat(string key, float value) => throw new NotImplementedException();
    public static bool Has(string key) => throw new NotImplementedException();
    public static void Delete(string key) => throw new NotImplementedException();
    public static void DeleteAll() => throw new NotImplementedException();

    /// <summary>Writes everything to the disk now.</summary>
    public static void Save() => throw new NotImplementedException();
}
