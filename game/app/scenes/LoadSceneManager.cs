using System;
using VelvetEngine;

namespace Velvet.App;

/// <summary>Changes scenes behind the loading screen, and stays through all of them.</summary>
public sealed partial class LoadSceneManager : Component
{
    public static LoadSceneManager? Instance { get; private set; }

    public string currentSceneName { get; private set; } = LoadSceneUtility.StartScene;

    public void LoadScene(string sceneName, Action? preLoadAction, Action? postLoadAction) => throw new NotImplementedException();
}
