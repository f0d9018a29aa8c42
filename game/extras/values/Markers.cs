namespace Velvet.Extras;

// Components that the design names. They do nothing, and nothing looks for them.

public sealed class EmptyScript : Component;

public sealed class SplashScene : Component;

public sealed class FlexibleUIComponent : Component;

public sealed class DontDestroyTransformItem : Component;

public sealed class CurrencyUIM3 : Component;

public sealed class CharactorSlice : Component;

public sealed class CharactorPrefabExport : Component;

public sealed class StateMachineListener : StateListener;
