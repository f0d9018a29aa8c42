namespace VelvetEngine;

/// <summary>Calls what other code has handed over: an error in one handler is logged and ends only that call.</summary>
public static class Guarded
{
    public static void Call(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler();
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    public static void Call<T>(Action<T>? handlers, T told)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(told);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
