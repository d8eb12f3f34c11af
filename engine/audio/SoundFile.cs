/*
 * Turns the bytes of a sound file into an AudioClip with one or two channels. Read picks the
 * decoder by the first four bytes, not by the file name. Wav data and short ogg files become
 * 16-bit samples, while longer ogg files are passed on still compressed. Both paths check the
 * channels and frequency before they use them for sizes.
 */
using System.Buffers.Binary;
using NVorbis;

namespace Engine.Audio;

/// <summary>Reads wav and ogg files. Files may come from any source, so all their sizes and values are checked.</summary>
internal static class SoundFile
{
    /// <summary>Longer ogg files, in seconds, stay compressed in memory. A minute of stereo sound takes 11 MB when decompressed.</summary>
    private const double LongestDecompressed = 10;

    public static AudioClip Read(string name, byte[] file)
    {
        try
        {
            return file switch
            {
                [(byte)'R', (byte)'I', (byte)'F', (byte)'F', ..] => ReadWave(name, file),
                [(byte)'O', (byte)'g', (byte)'g', (byte)'S', ..] => ReadOgg(name, file),
                _ => throw new InvalidDataException("neither wav nor ogg"),
            };
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            // Callers get one exception type for all unreadable files, with the cause inside.
            // Running out of memory passes through unchanged, as it says nothing about the file.
            throw new InvalidDataException($"The sound {name} cannot be read: {e.Message}", e);
        }
    }

    private static AudioClip ReadOgg(string name, byte[] file)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        CheckForm(reader.Channels, reader.SampleRate);
        long frames = reader.TotalSamples;
        // The clip takes its length as an int, so the cast below needs this limit.
        if (frames is <= 0 or > int.MaxValue)
            throw new InvalidDataException("it holds no sound");
        if (frames > LongestDecompressed * reader.SampleRate)
            return new AudioClip(name, file, Math.Min(reader.Channels, 2), reader.SampleRate, (int)frames);

        int channels = Math.Min(reader.Channels, 2);
        var samples = new List<short>((int)frames * channels);
        // Holds whole frames of all the file's channels, even those that are dropped below.
        float[] block = new float[4096 * reader.Channels];
        int count;
        // The stated length also bounds the decoding: no further block is added once that many
        // samples are there.
        while ((count = reader.ReadSamples(block, 0, block.Length)) > 0 && samples.Count < frames * channels)
            for (int i = 0; i + reader.Channels <= count; i += reader.Channels)
                for (int channel = 0; channel < channels; channel++)
                    samples.Add((short)Math.Clamp(block[i + channel] * 32767, short.MinValue, short.MaxValue));
        return new AudioClip(name, samples.ToArray(), channels, reader.SampleRate);
    }

    private static AudioClip ReadWave(string name, byte[] file)
    {
        // Skips the RIFF header: four bytes of identifier, four of size and four of form type.
        ReadOnlySpan<byte> rest = file.AsSpan(Math.Min(12, file.Length));
        int format = 0, channels = 0, frequency = 0, bits = 0;
        while (rest.Length >= 8)
        {
            ReadOnlySpan<byte> kind = rest[..4];
            long stated = BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]);
            // A chunk that claims more bytes than the file has is cut to what is there, so a
            // truncated recording still plays.
            ReadOnlySpan<byte> chunk = rest.Slice(8, (int)Math.Min(stated, rest.Length - 8));
            if (kind.SequenceEqual("fmt "u8) && chunk.Length >= 16)
            {
                format = BinaryPrimitives.ReadUInt16LittleEndian(chunk);
                channels = BinaryPrimitives.ReadUInt16LittleEndian(chunk[2..]);
                frequency = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(chunk[14..]);
                // This code marks the extensible header, where the actual format is in the first
                // two bytes of the subformat at offset 24.
                if (format == 0xFFFE && chunk.Length >= 26)
                    format = BinaryPrimitives.ReadUInt16LittleEndian(chunk[24..]);
            }
            else if (kind.SequenceEqual("data"u8))
            {
                // If no format chunk came before the data, channels is still 0 and the file is
                // rejected here.
                CheckForm(channels, frequency);
                return new AudioClip(name, ToShorts(chunk, format, bits, channels), Math.Min(channels, 2), frequency);
            }
            // Chunks are padded to an even length: one of 5 bytes takes 8 + 5 + 1 = 14. The sum is
            // a long, so a huge stated size can't overflow before it is limited.
            rest = rest[(int)Math.Min(8 + stated + (stated & 1), rest.Length)..];
        }
        throw new InvalidDataException("it holds no sound");
    }

    private static void CheckForm(int channels, int frequency)
    {
        if (channels is < 1 or > 16 || frequency is < 1000 or > 384_000)
            throw new InvalidDataException($"{channels} channels at {frequency} Hz");
    }

    private static short[] ToShorts(ReadOnlySpan<byte> data, int format, int bits, int channels)
    {
        int kept = Math.Min(channels, 2), size = bits / 8;
        // Each reader gets a span that starts at its sample. 8-bit samples are unsigned around
        // 128, so 255 becomes 127 << 8 = 32512. For 24 and 32 bits, only the upper two bytes are
        // kept. Unknown combinations throw here, before a size of 0 could reach the division
        // below.
        Func<ReadOnlySpan<byte>, short> read = (format, bits) switch
        {
            (1, 8) => static sample => (short)((sample[0] - 128) << 8),
            (1, 16) => BinaryPrimitives.ReadInt16LittleEndian,
            (1, 24) => static sample => BinaryPrimitives.ReadInt16LittleEndian(sample[1..]),
            (1, 32) => static sample => BinaryPrimitives.ReadInt16LittleEndian(sample[2..]),
            (3, 32) => static sample => (short)Math.Clamp(BinaryPrimitives.ReadSingleLittleEndian(sample) * 32767, short.MinValue, short.MaxValue),
            _ => throw new InvalidDataException($"format {format} with {bits} bits"),
        };
        // An incomplete frame at the end is dropped by the integer division.
        int frames = data.Length / (size * channels);
        if (frames == 0)
            throw new InvalidDataException("it holds no sound");
        var samples = new short[frames * kept];
        // Only the first two channels are kept, but the offset counts all of them: with six 16-bit
        // channels, channel 1 of frame 2 starts at byte (12 + 1) * 2 = 26.
        for (int frame = 0; frame < frames; frame++)
            for (int channel = 0; channel < kept; channel++)
                samples[frame * kept + channel] = read(data[((frame * channels + channel) * size)..]);
        return samples;
    }
}
