using System.IO;
using System.Security.Cryptography;
using System.Text;

namespace JxCore;

/// <summary>MD5 digests: lower-case for texts, upper-case for files, as the stored ones are.</summary>
public static class JxSecurity
{
    private const int FileBuffer = 128 * 1024;

    public static string Md5Sum(string strToEncrypt) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strToEncrypt)));

    public static string Md5File(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, FileBuffer);
        return Convert.ToHexString(MD5.HashData(file));
    }
}
