/*
 * Stores a sound as its format, its plain samples and its compressed bytes. Reading takes them in
 * the same order and prefers the compressed bytes if there are any.
 */
using Engine.Audio;

namespace Engine.Assets;

internal sealed class AudioKind : AssetKind<AudioClip>
{
    public override string Name => "audio";

    protected override void Write(AudioClip asset, AssetWriter to)
    {
        to.Write(asset.Channels);
        to.Write(asset.Frequency);
        to.Write(asset.Frames);
        to.WriteArray<short>(asset.Samples);
        to.WriteArray<byte>(asset.Compressed);
    }

    protected override AudioClip Read(AssetReader from)
    {
        int channels = from.ReadInt(), frequency = from.ReadInt(), frames = from.ReadInt();
        short[] samples = from.ReadArray<short>();
        byte[] compressed = from.ReadArray<byte>();
        // Plain samples must match exactly: 1000 frames of 2 channels need 2000. Compressed sounds
        // skip that comparison. The long keeps the product from overflowing.
        if (channels is not (1 or 2) || frequency is < 1000 or > 384_000 || frames < 0 || compressed.Length == 0 && samples.Length != (long)frames * channels)
            throw new BrokenDataException($"{frames} frames of {channels} channels at {frequency} a second are no sound");
        return compressed.Length > 0 ? new AudioClip("", compressed, channels, frequency, frames) : new AudioClip("", samples, channels, frequency);
    }
}
