using System.Runtime.CompilerServices;
using Dressup;
using Velvet.Activities;
using Velvet.HomeMap;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.App;

/// <summary>Builds the two faces of the home, and the beach, which is reached from the map.</summary>
internal static class HomeFaces
{
    [ModuleInitializer]
    internal static void Register() => HomeScene.BuildFace = BuildScene;

    internal static void BuildScene()
    {
        GameServerHelper.Instance?.AskForNews();
        if (!HomeScene.IsMap) GameDressupController.BuildScene();
        else if (UserModel.Current?.CurrentMap == MapType.BeachParty && BeachActivityController.Current is not null) BeachScreen.BuildScene();
        else MapScreen.BuildScene();
    }
}
