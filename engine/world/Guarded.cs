namespace VelvetEngine;

/// <summary>Calls what other code has handed over: an error in one handler is logged and ends only that call.</summary>
public static class Guarded
{
    /// <summary>Asks an outside service for something. When it throws, that counts as its answer.</summary>
    public static void Ask(Action question, Action<string> failed)
    {
        try
        {
            question();
        }
        catch (Exception error)
        {
            Log.Exception(error);
            failed(error.Message);
        }
    }

    /// <summary>The same for what is answered at once.</summary>
    public static T Ask<T>(Func<T> question, T otherwise)
    {
        try
        {
            return question();
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return otherwise;
        }
    }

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
