using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>The program cannot do what its options ask for; the message is for the player.</summary>
internal sealed class StartException(string message) : Exception(message)
{
    /// <summary>Opens a file or folder that an option names.</summary>
    public static T Open<T>(Func<T> open)
    {
        try
        {
            return open();
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            throw new StartException(error.Message);
        }
    }
}
