namespace Velvet.Extras;

// Marks for objects of a scene. They do nothing by themselves.

public sealed class EmptyScript : Component;

public sealed class SplashScene : Component;

public sealed class FlexibleUIComponent : Component;

public sealed class DontDestroyTransformItem : Component;

public sealed class CurrencyUIM3 : Component;

public sealed class CharactorSlice : Component;

public sealed class CharactorPrefabExport : Component;

public sealed class StateMachineListener : StateListener;
