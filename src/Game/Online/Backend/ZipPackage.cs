using System.IO.Compression;
using System.Text;

namespace Tumbloo;

/// <summary>Texts under their names, packed together for the way from the server to the game.</summary>
public static class ZipPackage
{
    // Far above any package of ours; a broken or malicious one must not fill the memory.
    const int LargestSize = 50_000_000;

    /// <summary>Fetches and unpacks a package. Whatever goes wrong is a <see cref="BackendException"/>.</summary>
    /// <param name="log">Hears where it comes from and how large it is.</param>
    public static async Task<Dictionary<string, string>> Download(string url, double timeoutSeconds, Action<string> log)
    {
        log($"SendRequest :: url: {url}");
        HttpBackend.DemandSafe(url);
        var request = Runtime.Current.Http.Get(url, timeoutSeconds);
        while (!request.IsDone) await Task.Yield();
        if (request.IsNetworkError) throw new BackendException("0", $"NetworkError: {request.Error}");
        if (request.IsHttpError) throw new BackendException($"{request.Status}", $"HttpError: {request.Error}");
        log($"Response data size: {request.Body.Length} bytes");
        try
        {
            return await Task.Run(() => Unpack(request.Body));
        }
        catch (InvalidDataException e)
        {
            throw new BackendException(BackendException.Unusable, $"The package {url} is damaged: {e.Message}");
        }
    }

    /// <exception cref="InvalidDataException">This is no package, or one that is far too large.</exception>
    public static Dictionary<string, string> Unpack(byte[] package)
    {
        var texts = new Dictionary<string, string>();
        using var zip = new ZipArchive(new MemoryStream(package), ZipArchiveMode.Read, leaveOpen: false, Encoding.UTF8);
        var left = LargestSize;
        foreach (var entry in zip.Entries)
        {
            using var content = entry.Open();
            var bytes = new MemoryStream();
            var part = new byte[81920];
            for (int count; (count = content.Read(part)) > 0; bytes.Write(part, 0, count))
            {
                if ((left -= count) < 0) throw new InvalidDataException("its content is too large.");
            }

            texts[entry.FullName] = Encoding.UTF8.GetString(bytes.GetBuffer(), 0, (int)bytes.Length);
        }

        return texts;
    }

    public static byte[] Pack(IEnumerable<KeyValuePair<string, string>> texts)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true, Encoding.UTF8))
        {
            foreach (var (name, text) in texts)
            {
                using var writer = new StreamWriter(zip.CreateEntry(name).Open());
                writer.Write(text);
            }
        }

        return bytes.ToArray();
    }
}
